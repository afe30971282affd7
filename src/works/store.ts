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

/** What was read or written in this run, by file name: a work's file never changes. */
const known = new Map<string, WorkRecord>();

let lastLoad = 0;

/** Brings the list in line with the files, or says why it can't. */
export async function loadWorks(): Promise<void> {
  const load = ++lastLoad;
  const show = (works: readonly WorkRecord[]) => {
    if (load === lastLoad) useWorks.setState({ works, failed: false });
  };
  try {
    await readFolder(show);
  } catch (error) {
    useWorks.setState({ failed: true });
    showFailure('哎呀，出错了', error);
  }
}

async function readFolder(show: (works: readonly WorkRecord[]) => void): Promise<void> {
  const files = (await listFiles(folder)).filter(({ name }) => name.endsWith('.json'));
  if (!useWorks.getState().works && files.length > SCREENFUL) {
    // Names tell the time of saving: the newest works needn't wait for hundreds of old ones.
    files.sort((one, other) => (one.name < other.name ? 1 : -1));
    show(await readWorks(files.slice(0, SCREENFUL)));
  }
  show(await readWorks(files));
}

const SCREENFUL = 12;

/** Damaged and foreign files are passed over, and stay as they are. */
async function readWorks(files: readonly StoredFile[]): Promise<readonly WorkRecord[]> {
  const unread = files.filter(({ name }) => !known.has(name));
  // Asked for all at once, thousands of works would hold up the app's other tasks.
  while (unread.length > 0) {
    await Promise.all(
      unread.splice(0, 50).map(async ({ name, read }) => {
        try {
          known.set(name, readWorkRecord(await read()));
        } catch {}
      }),
    );
  }
  return files
    .flatMap(({ name }) => known.get(name) ?? [])
    .map((work) => ({ work, time: timeOf(work.updatedAt) }))
    .sort((one, other) => other.time - one.time)
    .map(({ work }) => work);
}

/** Saves the picture as a new work; without a name it is called after its size. */
export function saveWork(canvas: BeadCanvas, name: string): Promise<void> {
  // The id is the time of saving: the lock and the look at the files keep it from coming twice.
  return navigator.locks.request(folder, async () => {
    const taken = new Set((await listFiles(folder)).map((file) => file.name));
    let now = Date.now();
    while (taken.has(fileName(`work_${now}`))) now++;
    await writeWorkFile(toWorkRecord(canvas, name, new Date(now)));
  });
}

async function writeWorkFile(work: WorkRecord): Promise<void> {
  askToKeepFiles();
  await writeFile(folder, fileName(work.id), JSON.stringify(work));
  known.set(fileName(work.id), work);
  loadWorks();
}

export async function deleteWorkFile(id: string): Promise<void> {
  await deleteFile(folder, fileName(id));
  loadWorks();
}

watchOtherTabs(folder, loadWorks);
