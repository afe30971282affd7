import { pause } from './pause';
import { askWorker } from './worker';

/** A photo as the phone took it: its true size, and pixels enough to show it and to make beads of it. */
export interface Photo {
  readonly width: number;
  readonly height: number;
  readonly pixels: ImageData;
}

/** One that never ends mustn't keep the next ones away. */
const PATIENCE_MS = 60_000;

let last: Promise<unknown> = Promise.resolve();

/**
 * Decodes a photo, one at a time: browsers finish what they have begun, and several large photos at
 * once take more memory than a phone has. One that was given up before its turn is passed over.
 */
export function openPhoto(file: Blob, givenUp?: AbortSignal): Promise<Photo> {
  const photo = last.then(() => {
    givenUp?.throwIfAborted();
    return decode(file);
  });
  last = Promise.race([photo.catch(() => {}), pause(PATIENCE_MS)]);
  return photo;
}

async function decode(file: Blob): Promise<Photo> {
  const reader = new Worker(new URL('./photoReader.worker.ts', import.meta.url), {
    type: 'module',
  });
  try {
    return await askWorker(reader, file);
  } finally {
    reader.terminate();
  }
}
