import { clear, get, promisifyRequest } from 'idb-keyval';
import { isForbidden } from './files';
import { log } from './log';
import { pause } from './pause';
import { startAnew, store } from './store';

/** A preference for as long as files are left that were to be cleared with the store. */
const MARK = 'clearing';
const PATIENCE_MS = 3000;

/**
 * Forgets everything that the app has stored and starts it anew. The files go at that new start,
 * before anything opens them, so a clearing that was cut short is finished at the next one.
 */
export async function clearAppData(): Promise<void> {
  try {
    await store('readwrite', (values) => {
      values.clear();
      values.put(true, MARK);
      return promisifyRequest(values.transaction);
    });
  } catch (error) {
    log(`The files are cleared at once: ${error}`);
    // A full storage has no room for the mark.
    await removeFiles();
    await clear(store);
  } finally {
    startAnew();
  }
}

/** For a start that finds the mark, before it opens any stored file. */
export async function finishClearing(): Promise<void> {
  const finish = async () => {
    // Another tab may have done it already, and someone may have saved a picture since.
    if (!(await get(MARK, store))) return;
    await removeFiles();
    // Also what a page that was just leaving has still written.
    await clear(store);
  };
  await (navigator.locks?.request(MARK, finish) ?? finish());
}

async function removeFiles(): Promise<void> {
  const names: string[] = [];
  try {
    const folder = await navigator.storage.getDirectory();
    for await (const name of folder.keys()) names.push(name);
    const end = Date.now() + PATIENCE_MS;
    for (const name of names) await remove(folder, name, end);
  } catch (error) {
    if (!isForbidden(error)) throw error;
  }
}

/** A tab that is just leaving may still hold a file, so it is tried until the end of patience. */
async function remove(folder: FileSystemDirectoryHandle, name: string, end: number): Promise<void> {
  try {
    await folder.removeEntry(name, { recursive: true });
  } catch (error) {
    if (Date.now() > end) return log(`${name} could not be removed: ${error}`);
    await pause(100);
    await remove(folder, name, end);
  }
}
