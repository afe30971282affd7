import { get } from 'idb-keyval';
import { put, store } from './store';

/** How long a tab waits for its key after a reload, while the browser still tidies up. */
const RELOAD_MS = 500;

/**
 * Finds the key in the store under which only this tab keeps something: its own from before a
 * reload, or the first of those that closed tabs have left, or a new one. A tab holds a lock on its
 * key for as long as it lives.
 */
export async function claimOwnKey(kind: string, left: readonly string[]): Promise<string> {
  const mine = sessionStorage.getItem(kind);
  const wasMine = sessionStorage.getItem(`${kind} left`) === mine;
  sessionStorage.removeItem(`${kind} left`);
  if (mine) {
    const isFree = await holdLock(mine, { signal: AbortSignal.timeout(RELOAD_MS) });
    return isFree ? remember(kind, mine) : copyToNewKey(kind, mine, wasMine);
  }
  for (const key of left) {
    if (await holdLock(key, { ifAvailable: true })) return remember(kind, key);
  }
  return claimNewKey(kind);
}

export async function claimNewKey(kind: string): Promise<string> {
  const key = `${kind}/${Date.now()}-${Math.random().toString(36).slice(2)}`;
  await holdLock(key, {});
  return remember(kind, key);
}

/** For a tab that was duplicated: its key is still the other one's. */
async function copyToNewKey(kind: string, theirs: string, wasMine: boolean): Promise<string> {
  const key = await claimNewKey(kind);
  await put(key, await get(theirs, store));
  // Or Safari still holds the lock for the page before the reload, which needs nothing any more.
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  if (wasMine && visit.type === 'reload') await put(theirs, undefined);
  return key;
}

function remember(kind: string, key: string): string {
  sessionStorage.setItem(kind, key);
  // For the next page of this tab: a duplicated one has the key, too, but not this. While Safari keeps
  // the page for the back key, another tab may take over what it had.
  const leave = ({ persisted }: PageTransitionEvent) => {
    if (!persisted) sessionStorage.setItem(`${kind} left`, key);
  };
  addEventListener('pagehide', leave, { once: true });
  return key;
}

/** Answers whether the lock is ours, from now until the tab closes. */
function holdLock(name: string, options: LockOptions): Promise<boolean> {
  // Without a secure address the browser offers no locks; tabs then trust that they are alone.
  if (!navigator.locks) return Promise.resolve(true);
  return new Promise((resolve) => {
    navigator.locks
      .request(name, options, (lock) => {
        resolve(lock !== null);
        return lock && new Promise(() => {});
      })
      .catch(() => resolve(false));
  });
}
