import { log } from './log';
import { pause } from './pause';

/** Held by whoever uses the database file: only one tab can have it open. */
export const databaseLock = 'database.db';

const mark = 'clearing';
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

/**
 * Forgets everything that the app has stored and starts it anew. The files go at that new start,
 * before anything opens them, so a clearing that was cut short is finished at the next one.
 */
export function clearAppData(): void {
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
  const isUnfinished = () => localStorage.getItem(mark) !== null;
  const finish = async () => {
    // Another tab may have done it already, and someone may have begun to draw since.
    if (!isUnfinished()) return false;
    removeEntries();
    await removeFiles();
    localStorage.removeItem(mark);
    return true;
  };
  // Over plain http a browser offers neither locks nor files.
  const finishAlone = () =>
    navigator.locks ? navigator.locks.request(databaseLock, finish) : finish();
  const finished = isUnfinished() && (await finishAlone());
  // Only now: the news of the clearing that led to this start may still be on their way.
  addEventListener('storage', ({ key, newValue }) => {
    if (key === mark && newValue !== null) startAnew();
  });
  return finished;
}

/** A tab that is just leaving may still hold a file, so what can't be removed is tried again. */
async function removeFiles(): Promise<void> {
  const folder = await navigator.storage?.getDirectory();
  if (!folder) return;
  const end = Date.now() + PATIENCE_MS;
  for await (const name of folder.keys()) {
    for (;;) {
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
