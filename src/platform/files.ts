import { isFailure } from './failure';
import type { FileToWrite } from './fileWriter.worker';
import { tellOtherTabs } from './otherTabs';
import { alone } from './store';
import { askWorker } from './worker';

/**
 * The app's own folder on the device, which no other app or site sees. It is looked up on each use:
 * the browser's settings can clear it while the app is open.
 */
const lookUpFolder = async (name: string) =>
  (await navigator.storage.getDirectory()).getDirectoryHandle(name);

export interface StoredFile {
  readonly name: string;
  /** Fails on a file that is gone or isn't UTF-8. */
  read(): Promise<string>;
}

/** A browser keeps no files over plain http, in some private tabs, or where the user says so. */
export const isForbidden = (error: unknown) =>
  !navigator.storage?.getDirectory ||
  isFailure(error, 'SecurityError') ||
  isFailure(error, 'UnknownError');

/** The files of a folder in no defined order, none when there is no such folder. */
export async function listFiles(folder: string): Promise<StoredFile[]> {
  const files: StoredFile[] = [];
  try {
    for await (const entry of (await lookUpFolder(folder)).values()) {
      if (entry.kind === 'file') files.push({ name: entry.name, read: () => readText(entry) });
    }
  } catch (error) {
    if (!isMissing(error) && !isForbidden(error)) throw error;
  }
  return files;
}

async function readText(entry: FileSystemFileHandle): Promise<string> {
  const file = await entry.getFile();
  return new TextDecoder('utf-8', { fatal: true }).decode(await file.arrayBuffer());
}

let askedToKeep = false;

/** Asks the browser, once, not to clear the files when it needs room. */
export function askToKeepFiles(): void {
  if (askedToKeep) return;
  askedToKeep = true;
  // The browser may ask the user, which mustn't hold up anything.
  navigator.storage?.persist().catch(() => {});
}

/**
 * Creates or replaces a file. Whatever happens meanwhile, it is then the old one or the new one. One
 * is written at a time: another one's unfinished file would be taken for a leftover.
 */
export const writeFile = (folder: string, name: string, text: string): Promise<void> =>
  alone('files', () => write({ folder, name, text }));

async function write(file: FileToWrite): Promise<void> {
  const writer = new Worker(new URL('./fileWriter.worker.ts', import.meta.url), { type: 'module' });
  try {
    await askWorker<FileToWrite, void>(writer, file);
  } catch (error) {
    throw isFailure(error, 'QuotaExceededError')
      ? new Error('存储空间不够了，请删掉一些作品')
      : error;
  } finally {
    writer.terminate();
  }
  tellOtherTabs(file.folder);
}

/** A file that isn't there counts as deleted. */
export async function deleteFile(folder: string, name: string): Promise<void> {
  try {
    await (await lookUpFolder(folder)).removeEntry(name);
  } catch (error) {
    if (!isMissing(error)) throw error;
  }
  tellOtherTabs(folder);
}

const isMissing = (error: unknown) => isFailure(error, 'NotFoundError');
