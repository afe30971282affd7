import { isBeingCleared } from './appData';
import { deleteFile, listFiles, type StoredFile, writeFile } from './files';
import { log } from './log';
import { pause } from './pause';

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
 */
export async function claimOwnEntry(kind: string): Promise<OwnEntry> {
  const mine = sessionStorage.getItem(kind);
  const copies = new Map<string, StoredFile['read']>(
    (await listFiles(kind)).map(({ name, read }) => [`${kind}/${name}`, read]),
  );
  const left = [...new Set([...Object.keys(localStorage), ...copies.keys()])]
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

  const entry = localStorage.getItem(key);
  const copy =
    (await copies
      .get(key)?.()
      .catch(() => null)) ?? null;
  const latest = editionOf(copy) > editionOf(entry) ? copy : entry;
  let edition = editionOf(latest);
  const writeCopy = copyTo(kind, key.slice(kind.length + 1));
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

const COPY_PAUSE_MS = 1500;

/**
 * Keeps a copy in a file. The browser holds the entries themselves back from the disk for up to a
 * minute, and loses that minute when it is killed; but only they can be written while a page closes.
 */
function copyTo(folder: string, name: string) {
  let wanted: string | null = null;
  let scheduled = false;
  const copy = async () => {
    const text = wanted;
    try {
      if (!isBeingCleared()) {
        await (text === null ? deleteFile(folder, name) : writeFile(folder, name, text));
      }
    } catch (error) {
      log(`${folder} could not be copied: ${error}`);
    }
    await pause(COPY_PAUSE_MS);
    scheduled = false;
    if (text !== wanted) schedule();
  };
  const schedule = () => {
    if (scheduled) return;
    scheduled = true;
    copy();
  };
  return (text: string | null) => {
    wanted = text;
    schedule();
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
