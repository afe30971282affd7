import { type ComponentType, lazy, useState } from 'react';
import { pause } from '../platform/pause';

const loads: (() => Promise<unknown>)[] = [];

/**
 * A page whose script the first tab doesn't wait for: it comes when the app has nothing else to do,
 * or at the latest when the page is opened.
 */
export function later<P extends object>(load: () => Promise<ComponentType<P>>): ComponentType<P> {
  let loaded: ComponentType<P> | undefined;
  const fetchPage = async () => {
    loaded = await load();
    return { default: loaded };
  };
  const fetchWhenOpened = () => {
    const page = fetchPage();
    page.catch(() => {
      // React keeps a failure for good. It is forgotten once it has been shown.
      setTimeout(() => {
        LazyPage = lazy(fetchWhenOpened);
      }, 500);
    });
    return page;
  };
  loads.push(fetchPage);
  let LazyPage: ComponentType<P> = lazy(fetchWhenOpened);
  return (props) => {
    // React holds back a lazy page for 300 ms, even one whose script is there.
    const [Page] = useState(() => loaded ?? LazyPage);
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
    // A page that could not be fetched is asked for again when it is opened.
    await load().catch(() => undefined);
  }
  if (import.meta.env.PROD) await navigator.serviceWorker?.register('/sw.js');
}
