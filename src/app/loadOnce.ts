import { pause } from '../platform/pause';

const loads: (() => Promise<unknown>)[] = [];
const failures = new Set<() => void>();

/**
 * Loads something once for everybody who needs it: when the app has nothing else to do, or at the
 * latest when it is asked for. A failure is kept, or a page that waits for it would ask again and
 * again in place of showing it.
 */
export function loadOnce<T>(load: () => Promise<T>): () => Promise<T> {
  let loading: Promise<T> | undefined;
  const loadIt = () => {
    if (!loading) {
      const started = load();
      started.then(
        // React looks for this, and else waits even for what is there already.
        (value) => Object.assign(started, { status: 'fulfilled', value }),
        () =>
          failures.add(() => {
            loading = undefined;
          }),
      );
      loading = started;
    }
    return loading;
  };
  loads.push(loadIt);
  return loadIt;
}

/** What has failed to load is asked for again when it is next needed. */
export function forgetFailures(): void {
  for (const forget of failures) forget();
  failures.clear();
}

let rest: Promise<void> | undefined;

/**
 * Once the first page stands: fetches what is still missing, one after the other, so that a tap
 * doesn't have to wait.
 */
export function loadTheRest(): Promise<void> {
  rest ??= (async () => {
    // What has come may add to the list.
    for (const load of loads) {
      await pause(50);
      await load().catch(forgetFailures);
    }
  })();
  return rest;
}
