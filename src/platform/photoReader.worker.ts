import type { Photo } from './photo';
import { answerWith } from './worker';

/** Long enough to fill a panel of the screen, and for eight pixels in each of 80 cells. */
const LONGEST_SIDE = 640;

/**
 * Ends a JPEG that was cut off on its way to the phone. Without its last bytes browsers show it on a
 * page, but decode it nowhere else.
 */
const endOfJpeg = new Uint8Array([0xff, 0xd9]);

async function decode(file: Blob): Promise<ImageBitmap> {
  try {
    return await createImageBitmap(file.type === 'image/jpeg' ? new Blob([file, endOfJpeg]) : file);
  } catch {
    throw new Error('图片打不开，请选它的截图');
  }
}

/**
 * Decodes a photo, which the browser turns upright, and reduces it. It runs in a worker because
 * reducing a phone's photo takes a noticeable moment.
 */
answerWith(async (file: Blob): Promise<Photo> => {
  const full = await decode(file);
  const { width, height } = full;
  const scale = Math.min(1, LONGEST_SIDE / Math.max(width, height));
  // By half at most each time: at once, some browsers would pass over most of the pixels.
  let reached = Math.max(1 / 2, scale);
  let picture = drawOnWhite(full, width * reached, height * reached);
  while (reached > scale) {
    reached = Math.max(reached / 2, scale);
    picture = drawOnWhite(picture.canvas, width * reached, height * reached);
  }
  const { canvas } = picture;
  return { width, height, pixels: picture.getImageData(0, 0, canvas.width, canvas.height) };
});

function drawOnWhite(picture: ImageBitmap | OffscreenCanvas, width: number, height: number) {
  const size = [width, height].map((side) => Math.max(1, Math.round(side))) as [number, number];
  const context = new OffscreenCanvas(...size).getContext('2d');
  if (!context) throw new Error('无法读取图片像素');
  context.fillStyle = 'white';
  context.fillRect(0, 0, ...size);
  context.drawImage(picture, 0, 0, ...size);
  return context;
}
