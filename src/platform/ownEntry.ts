import { isBeingCleared } from './appData';
import { copyTo } from './fileCopy';
import { listFiles } from './files';
import { log } from './log';

/** A stored text that only this tab writes, and that the next start inherits. */
export interface OwnEntry {
  /** What was left there. */
  readonly found: string | null;
  /** Replaces the text, or removes it. */
  write(text: string | null): void;
}

/** How long a tab waits for its entry after a reload, while the browser still tidies up. */
const RELOAD_MS = 500;

/**
 * Finds this tab's entry of a kind: its own from before a reload, or the latest that a closed tab
 * has left, or a new one. A tab holds a lock on its entry for as long as it lives.
 *
 * Each entry has a copy in a file. The browser holds the entries themselves back from the disk for
 * up to a minute, and loses that minute when it is killed; but only they can be written while a page
 * closes.
 */
export async function claimOwnEntry(kind: string): Promise<OwnEntry> {
  const mine = sessionStorage.getItem(kind);
  const files = await listFiles(kind);
  const left = [...Object.keys(localStorage), ...files.map(({ name }) => `${kind}/${name}`)]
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

  const fileName = key.slice(kind.length + 1);
  const file = files.find(({ name }) => name === fileName);
  const copy = file ? await file.read().catch(() => null) : null;
  const entry = localStorage.getItem(key);
  const latest = editionOf(copy) > editionOf(entry) ? copy : entry;
  let edition = editionOf(latest);
  const writeCopy = copyTo(kind, fileName);
  return {
    found: latest?.slice(latest.indexOf('\n') + 1) ?? null,
    write(text) {
      if (isBeingCleared()) return;
      const numbered = text && `${++edition}\n${text}`;
      writeCopy(numbered);
      if (numbered === null) return localStorage.removeItem(key);
      try {
        localStorage.setItem(key, numbered);
      } catch (error) {
        log(`Only the copy of ${key} is new: ${error}`);
      }
    },
  };
}

/** The first line of a stored text counts how often it was written. */
const editionOf = (text: string | null): number => Number.parseInt(text ?? '', 10) || 0;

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
