import { log } from './log';

/** Held by whoever uses the database file: only one tab can have it open. */
export const databaseLock = 'database.db';

const mark = 'clearing';
const PATIENCE_MS = 3000;

/**
 * Forgets everything that the app has stored and starts it anew. The files go at that new start,
 * before anything opens them, so a clearing that was cut short is finished at the next one.
 */
export function clearAppData(): void {
  localStorage.setItem(mark, 'true');
  for (const key of Object.keys(localStorage)) if (key !== mark) localStorage.removeItem(key);
  location.reload();
}

/** To be awaited before any stored file is opened. */
export async function finishClearing(): Promise<void> {
  addEventListener('storage', ({ key, newValue }) => {
    if (key === mark && newValue !== null) location.reload();
  });
  if (localStorage.getItem(mark) === null) return;
  await navigator.locks.request(databaseLock, async () => {
    // Another tab has already done it, and someone may have begun to draw since.
    if (localStorage.getItem(mark) === null) return;
    await removeFiles();
    localStorage.removeItem(mark);
  });
}

/** A tab that is just leaving may still hold a file, so what can't be removed is tried again. */
async function removeFiles(): Promise<void> {
  const folder = await navigator.storage.getDirectory();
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
        await new Promise((resolve) => setTimeout(resolve, 100));
      }
    }
  }
}
