import { askWorker } from './worker';

/** A photo as the phone took it: its true size, and pixels enough to show it and to make beads of it. */
export interface Photo {
  readonly width: number;
  readonly height: number;
  readonly pixels: ImageData;
}

export async function openPhoto(file: Blob): Promise<Photo> {
  const reader = new Worker(new URL('./photoReader.ts', import.meta.url), { type: 'module' });
  try {
    return await askWorker(reader, file);
  } catch {
    throw new Error('这张图片打不开');
  } finally {
    reader.terminate();
  }
}
