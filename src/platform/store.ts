import { createStore, promisifyRequest, type UseStore } from 'idb-keyval';
import { tellOtherTabs, watchOtherTabs } from './otherTabs';

const table = createStore('marloque', 'values');

let leaving = false;

/**
 * The app's small store, to be handed to idb-keyval's functions: preferences, unsaved pictures and
 * the user table. What it has reported as written is there even when the browser is killed right
 * after. Once everything was cleared, it takes nothing more from this page.
 */
export const store: UseStore = (mode, work) =>
  leaving && mode === 'readwrite' ? new Promise(() => {}) : table(mode, work);

/**
 * Stores a value, or removes it where there is none, also when the page closes right after: left to
 * itself, the browser first tells the page of the write, and forgets it if that is gone.
 */
export const put = (key: string, value: unknown): Promise<unknown> =>
  store('readwrite', (values) => {
    if (value === undefined) values.delete(key);
    else values.put(value, key);
    values.transaction.commit();
    return promisifyRequest(values.transaction);
  });

const CLEARED = 'cleared';

/** After the store was emptied: starts the app anew in every tab. */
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
