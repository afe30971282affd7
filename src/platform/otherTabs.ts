const channel = new BroadcastChannel('changes');

/** Tells the app's other tabs that something stored has changed. */
export const tellOtherTabs = (changed: string) => channel.postMessage(changed);

/** Calls back whenever another tab has told of that change. */
export function watchOtherTabs(changed: string, callBack: () => void): void {
  channel.addEventListener('message', ({ data }) => {
    if (data === changed) callBack();
  });
}
