import { createStore, promisifyRequest, type UseStore } from 'idb-keyval';
import { isFailure } from './failure';
import { isLeaving } from './restart';

const connect = () => createStore('marloque', 'values');
let table = connect();

/**
 * The app's small store, to be handed to idb-keyval's functions: preferences, unsaved pictures and
 * the user table. What it has reported as written is there even when the browser is killed right
 * after. Once everything was cleared, it takes nothing more from this page.
 */
export const store: UseStore = async (mode, work) => {
  if (isLeaving() && mode === 'readwrite') return new Promise(() => {});
  try {
    return await table(mode, work);
  } catch (error) {
    // While the app sleeps, an iPhone closes the connection, and doesn't always tell.
    if (!isFailure(error, 'InvalidStateError')) throw error;
    table = connect();
    return table(mode, work);
  }
};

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

/**
 * For what takes more than one step: it is done by one tab at a time, and never while everything is
 * cleared. Files don't wait for the database, which may say nothing for ever. Without a secure address
 * the browser offers no locks; tabs then trust that they are alone.
 */
export async function alone<T>(what: 'files' | 'database', work: () => Promise<T>): Promise<T> {
  const unlessLeaving = () => (isLeaving() ? new Promise<T>(() => {}) : work());
  return navigator.locks?.request(what, unlessLeaving) ?? unlessLeaving();
}
