import { tellOtherTabs, watchOtherTabs } from './otherTabs';

const CLEARED = 'cleared';

let leaving = false;

/** After everything was cleared, nothing more is stored here: the page is about to go. */
export const isLeaving = () => leaving;

/** Whether a reload brings the app back: without a network, only the offline copy can. */
export const canReload = () => navigator.onLine || Boolean(navigator.serviceWorker?.controller);

/** Once everything was cleared: starts the app anew in every tab. */
export function startAnew(): void {
  tellOtherTabs(CLEARED);
  leave();
}

function leave(): void {
  leaving = true;
  // A worker goes with its page.
  if ('document' in globalThis) location.reload();
}

watchOtherTabs(CLEARED, leave);
