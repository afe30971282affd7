const channel = openChannel();

/** Firefox refuses it where the user forbids this site to store anything: then no tab has news. */
function openChannel(): BroadcastChannel | undefined {
  try {
    return new BroadcastChannel('changes');
  } catch {
    return undefined;
  }
}

/** Tells the app's other tabs that something stored has changed, and to what. */
export const tellOtherTabs = (changed: string, value?: unknown) =>
  channel?.postMessage({ changed, value });

/** Calls back whenever another tab has told of that change. */
export function watchOtherTabs(changed: string, callBack: (value: unknown) => void): void {
  channel?.addEventListener('message', ({ data }) => {
    if (data.changed === changed) callBack(data.value);
  });
}
