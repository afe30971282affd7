import { isBeingCleared } from './appData';
import { deleteFile, writeFile } from './files';
import { log } from './log';
import { pause } from './pause';

const COPY_PAUSE_MS = 1500;

/** Keeps a text in a file too, which follows its changes at leisure; null removes the file. */
export function copyTo(folder: string, name: string): (text: string | null) => Promise<void> {
  let wanted: string | null;
  let copying = false;
  return async (text) => {
    wanted = text;
    if (copying) return;
    copying = true;
    let copied: string | null;
    do {
      copied = wanted;
      try {
        if (isBeingCleared()) return;
        await (copied === null ? deleteFile(folder, name) : writeFile(folder, name, copied));
      } catch (error) {
        log(`${folder} could not be copied: ${error}`);
      }
      await pause(COPY_PAUSE_MS);
    } while (copied !== wanted);
    copying = false;
  };
}
