import type { PaletteColor } from '../palette/catalogue';
import { convertPixels, patternSize } from '../palette/conversion';
import { type Photo, scalePhoto } from '../platform/photo';
import type { BeadCanvas } from './canvas';

/** Turns a photo into a canvas with `targetSize` cells along its longer side. */
export async function convertImageToPattern(
  photo: Photo,
  targetSize: number,
  colors: readonly PaletteColor[],
  dither: boolean,
  maxColors: number,
): Promise<BeadCanvas> {
  const { width, height } = patternSize(photo.width, photo.height, targetSize);
  return convertPixels(await scalePhoto(photo, width, height), colors, maxColors, dither);
}
