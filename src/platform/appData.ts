import { clear, get } from 'idb-keyval';
import { isForbidden } from './files';
import { startAnew } from './restart';
import { alone, store } from './store';

/**
 * Forgets everything that the app has stored and starts it anew. The store goes last, and with it the
 * consent: whoever is cut short finds that still there, and can withdraw it again.
 */
export const clearAppData = (): Promise<void> =>
  alone('database', async () => {
    // While the store says nothing, no file may go, nor wait for this.
    await get('', store).catch(() => {});
    return alone('files', async () => {
      await removeFiles();
      await clear(store);
      startAnew();
      // Nobody else's turn comes before this page is gone.
      return new Promise(() => {});
    });
  });

async function removeFiles(): Promise<void> {
  try {
    const folder = await navigator.storage.getDirectory();
    const names: string[] = [];
    for await (const name of folder.keys()) names.push(name);
    for (const name of names) await folder.removeEntry(name, { recursive: true });
  } catch (error) {
    if (!isForbidden(error)) throw error;
  }
}
