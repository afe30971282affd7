import { log } from './log';
import { pause } from './pause';

/** Held by whoever uses the database file: only one tab can have it open. */
export const databaseLock = 'database.db';

/** Stands in localStorage, for the other tabs, and among the files while a clearing is unfinished. */
const mark = 'clearing';
/**
 * Names the last clearing, in localStorage and as a folder. A killed browser forgets what it has
 * lately put into localStorage or taken out of it, but no folder: where the two differ, the entries
 * are those that were cleared.
 */
const era = 'era';
const PATIENCE_MS = 3000;

let leaving = false;

/** What this page still holds must not be stored again: the app's data is being cleared. */
export const isBeingCleared = (): boolean => leaving;

function startAnew(): void {
  leaving = true;
  try {
    sessionStorage.clear();
  } finally {
    location.reload();
  }
}

function removeEntries(): void {
  for (const key of Object.keys(localStorage)) if (key !== mark) localStorage.removeItem(key);
}

/** The app's own files; over plain http a browser offers none. */
const openFiles = async () => navigator.storage?.getDirectory?.();

async function namesIn(folder: FileSystemDirectoryHandle): Promise<string[]> {
  const names: string[] = [];
  for await (const name of folder.keys()) names.push(name);
  return names;
}

/**
 * Forgets everything that the app has stored and starts it anew. The files go at that new start,
 * before anything opens them, so a clearing that was cut short is finished at the next one.
 */
export async function clearAppData(): Promise<void> {
  try {
    await (await openFiles())?.getDirectoryHandle(mark, { create: true });
  } catch (error) {
    log(`The clearing could not be noted: ${error}`);
  }
  try {
    // Where the storage is full, the mark finds room only afterwards.
    removeEntries();
    localStorage.setItem(mark, 'true');
  } finally {
    startAnew();
  }
}

/** To be awaited before any stored file is opened. Yields whether something was still to be done. */
export async function finishClearing(): Promise<boolean> {
  const look = async () => {
    const files = await openFiles();
    const names = files ? await namesIn(files) : [];
    const lastEra = names.find((name) => name.startsWith(era));
    const unfinished = names.includes(mark) || localStorage.getItem(mark) !== null;
    const stale = lastEra !== undefined && localStorage.getItem(era) !== lastEra;
    return { files, lastEra, unfinished, stale };
  };
  const finish = async () => {
    // Another tab may have done it already, and someone may have begun to draw since.
    const { files, lastEra, unfinished, stale } = await look();
    if (!unfinished && !stale) return false;
    removeEntries();
    let thisEra = lastEra;
    if (unfinished && files) {
      await removeFiles(files);
      thisEra = `${era}-${Date.now()}`;
      await files.getDirectoryHandle(thisEra, { create: true });
      await files.removeEntry(mark).catch(() => {});
    }
    if (thisEra) localStorage.setItem(era, thisEra);
    localStorage.removeItem(mark);
    return true;
  };
  const { unfinished, stale } = await look();
  const finishAlone = () =>
    navigator.locks ? navigator.locks.request(databaseLock, finish) : finish();
  const finished = (unfinished || stale) && (await finishAlone());
  // Only now: the news of the clearing that led to this start may still be on their way.
  addEventListener('storage', ({ key, newValue }) => {
    if (key === mark && newValue !== null) startAnew();
  });
  return finished;
}

/** A tab that is just leaving may still hold a file, so what can't be removed is tried again. */
async function removeFiles(folder: FileSystemDirectoryHandle): Promise<void> {
  const end = Date.now() + PATIENCE_MS;
  for (const name of await namesIn(folder)) {
    while (name !== mark) {
      try {
        await folder.removeEntry(name, { recursive: true });
        break;
      } catch (error) {
        if (Date.now() > end) {
          log(`${name} could not be removed: ${error}`);
          break;
        }
        await pause(100);
      }
    }
  }
}
