import { type ComponentType, use } from 'react';
import { log } from '../platform/log';
import { pause } from '../platform/pause';
import { forgetFailures, loadOnce } from './loadOnce';

const loads: (() => Promise<unknown>)[] = [];

/**
 * A page whose script the first tab doesn't wait for: it comes when the app has nothing else to do,
 * or at the latest when the page is opened.
 */
export function lazyPage<P extends object>(
  load: () => Promise<ComponentType<P>>,
): ComponentType<P> {
  const loadPage = loadOnce(load);
  loads.push(loadPage);
  return (props) => {
    const Page = use(loadPage());
    return <Page {...props} />;
  };
}

/**
 * Once the first tab stands: fetches what is still missing, one after the other, so that a tap
 * doesn't have to wait, and then the copy for offline use.
 */
export async function loadTheRest(): Promise<void> {
  for (const load of loads) {
    await pause(50);
    await load().catch(forgetFailures);
  }
  // Some browsers keep no copy, as in private tabs.
  if (import.meta.env.PROD) await navigator.serviceWorker?.register('/sw.js').catch(log);
}
