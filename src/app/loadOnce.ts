const failures = new Set<() => void>();

/**
 * Loads something once for everybody who needs it. A failure is kept, or a page that waits for it
 * would ask again and again in place of showing it.
 */
export function loadOnce<T>(load: () => Promise<T>): () => Promise<T> {
  let loading: Promise<T> | undefined;
  return () => {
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
}

/** What has failed to load is asked for again when it is next needed. */
export function forgetFailures(): void {
  for (const forget of failures) forget();
  failures.clear();
}
