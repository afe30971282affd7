import { isBeingCleared } from './appData';

/** A storage entry that only this tab writes, and that the next start inherits. */
export interface OwnEntry {
  read(): string | null;
  write(text: string): void;
  remove(): void;
}

/** How long a tab waits for its entry after a reload, while the browser still tidies up. */
const RELOAD_MS = 500;

/**
 * Finds this tab's entry of a kind: its own from before a reload, or the latest that a closed tab
 * has left, or a new one. A tab holds a lock on its entry for as long as it lives.
 */
export async function claimOwnEntry(kind: string): Promise<OwnEntry> {
  const mine = sessionStorage.getItem(kind);
  const left = Object.keys(localStorage)
    .filter((key) => key.startsWith(`${kind}/`) && key !== mine)
    .sort()
    .reverse();
  let key = `${kind}/${Date.now()}-${Math.random().toString(36).slice(2)}`;
  if (mine && (await holdLock(mine, { signal: AbortSignal.timeout(RELOAD_MS) }))) key = mine;
  else {
    for (const other of left) {
      if (!(await holdLock(other, { ifAvailable: true }))) continue;
      key = other;
      break;
    }
    if (!left.includes(key)) await holdLock(key, {});
  }
  sessionStorage.setItem(kind, key);
  return {
    read: () => localStorage.getItem(key),
    write: (text) => isBeingCleared() || localStorage.setItem(key, text),
    remove: () => localStorage.removeItem(key),
  };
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
