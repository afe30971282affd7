import { loadTheRest } from '../app/loadOnce';

/** Has the browser keep the app for use without a network, once the app itself has all it needs. */
export async function keepOfflineCopy(): Promise<void> {
  await loadTheRest();
  if (import.meta.env.PROD) await navigator.serviceWorker?.register('/sw.js');
}
