import { create } from 'zustand';
import { showFailure } from '../app/toast';
import type { BeadCanvas } from '../editor/canvas';
import {
  askToKeepFiles,
  deleteFile,
  listFiles,
  type StoredFile,
  writeFile,
} from '../platform/files';
import { watchOtherTabs } from '../platform/otherTabs';
import { readWorkRecord, timeOf, toWorkRecord, type WorkRecord } from './record';

const folder = 'works';
const fileName = (id: string) => `${id}.json`;

interface Works {
  /** All saved works, the last changed first; missing until they have been read. */
  readonly works?: readonly WorkRecord[];
  /** The last try to read them has failed. */
  readonly failed: boolean;
}

export const useWorks = create<Works>(() => ({ failed: false }));

/** What was read in this run, by file name: a work's file never changes. */
const known = new Map<string, WorkRecord>();

let reading: Promise<void> | undefined;
let outdated = false;

/**
 * Brings the list in line with the files, or says why it can't. A reading that is under way starts
 * over: it may have missed what has changed.
 */
export function loadWorks(): Promise<void> {
  outdated = true;
  reading ??= readWhileOutdated();
  return reading;
}

async function readWhileOutdated(): Promise<void> {
  while (outdated) {
    outdated = false;
    try {
      await readFolder();
    } catch (error) {
      useWorks.setState({ failed: true });
      showFailure('哎呀，出错了', error);
    }
  }
  reading = undefined;
}

async function readFolder(): Promise<void> {
  const files = (await listFiles(folder)).filter(({ name }) => name.endsWith('.json'));
  const names = new Set(files.map(({ name }) => name));
  for (const name of known.keys()) if (!names.has(name)) known.delete(name);

  // Names tell the time of saving: the newest works needn't wait for hundreds of old ones.
  const unread = files.filter(({ name }) => !known.has(name));
  unread.sort((one, other) => (one.name < other.name ? 1 : -1));
  await readWorks(unread.splice(0, SCREENFUL));
  showKnown();
  // Asked for all at once, thousands of works would hold up the app's other tasks.
  while (unread.length > 0 && !outdated) await readWorks(unread.splice(0, 50));
  showKnown();
}

const SCREENFUL = 12;

/** Damaged and foreign files are passed over, and stay as they are. */
async function readWorks(files: readonly StoredFile[]): Promise<void> {
  await Promise.all(
    files.map(async ({ name, read }) => {
      try {
        known.set(name, readWorkRecord(await read()));
      } catch {}
    }),
  );
}

function showKnown(): void {
  const works = [...known.values()]
    .map((work) => ({ work, time: timeOf(work.updatedAt) }))
    .sort((one, other) => other.time - one.time)
    .map(({ work }) => work);
  useWorks.setState({ works, failed: false });
}

/** Saves the picture as a new work; without a name it is called after its size. */
export const saveWork = (canvas: BeadCanvas, name: string): Promise<void> =>
  writeWorkFile(toWorkRecord(canvas, name, new Date()));

async function writeWorkFile(work: WorkRecord): Promise<void> {
  askToKeepFiles();
  await writeFile(folder, fileName(work.id), JSON.stringify(work));
  loadWorks();
}

export async function deleteWorkFile(id: string): Promise<void> {
  await deleteFile(folder, fileName(id));
  loadWorks();
}

watchOtherTabs(folder, loadWorks);

// The page may have slept for hours: what it shows of the works and of their age is old.
document.addEventListener('visibilitychange', () => {
  if (!document.hidden && useWorks.getState().works) loadWorks();
});
