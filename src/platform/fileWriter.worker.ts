import { isFailure } from './failure';
import { answerWith } from './worker';

/** TypeScript knows these in workers only, or not at all. */
declare global {
  interface FileSystemFileHandle {
    move(folder: FileSystemDirectoryHandle, name: string): Promise<void>;
    createSyncAccessHandle(): Promise<{
      write(bytes: Uint8Array): number;
      flush(): void;
      close(): void;
    }>;
  }
}

export interface FileToWrite {
  readonly folder: string;
  readonly name: string;
  readonly text: string;
}

/** Unfinished files lie in a folder of their own: what a closed app left there is nobody's. */
const unfinished = 'unfinished';

/**
 * Writes one file. It runs in a worker because not every browser writes into the app's own folder
 * anywhere else.
 */
async function write({ folder, name, text }: FileToWrite) {
  const root = await navigator.storage.getDirectory();
  await root.removeEntry(unfinished, { recursive: true }).catch(() => {});
  const target = await root.getDirectoryHandle(folder, { create: true });
  const workshop = await root.getDirectoryHandle(unfinished, { create: true });
  const file = await workshop.getFileHandle(name, { create: true });
  const access = await file.createSyncAccessHandle();
  try {
    const bytes = new TextEncoder().encode(text);
    // On a full disk some browsers don't fail, but tell another length.
    if (access.write(bytes) !== bytes.length) throw new DOMException('', 'QuotaExceededError');
    access.flush();
  } finally {
    access.close();
  }
  try {
    await file.move(target, name);
  } catch (error) {
    if (!isFailure(error, 'InvalidModificationError')) throw error;
    // Chrome 109 moves no file onto another, but replaces one as a whole in this way.
    const writer = await (await target.getFileHandle(name)).createWritable();
    await writer.write(text);
    await writer.close();
  }
}

answerWith(write);
