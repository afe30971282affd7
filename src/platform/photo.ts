import { askWorker } from './worker';

/** A photo as the phone took it: its true size, and a picture of it that is small enough to keep. */
export interface Photo {
  readonly width: number;
  readonly height: number;
  readonly picture: ImageBitmap;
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

/** The photo's pixels at another size, on white where it is see-through. */
export async function scalePhoto(photo: Photo, width: number, height: number): Promise<ImageData> {
  const scaled = await createImageBitmap(photo.picture, {
    resizeWidth: width,
    resizeHeight: height,
    resizeQuality: 'high',
  });
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) throw new Error('无法读取图片像素');
  context.fillStyle = 'white';
  context.fillRect(0, 0, width, height);
  context.drawImage(scaled, 0, 0);
  return context.getImageData(0, 0, width, height);
}
