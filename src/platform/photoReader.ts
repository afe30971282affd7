import type { Photo } from './photo';
import { answerWith } from './worker';

/** Long enough to fill a panel of the screen, and for eight pixels in each of 80 cells. */
const LONGEST_SIDE = 640;

/**
 * Decodes a photo, which the browser turns upright, and reduces it. It runs in a worker because
 * reducing a phone's photo takes a noticeable moment.
 */
answerWith(async (file: Blob): Promise<Photo> => {
  const full = await createImageBitmap(file);
  const { width, height } = full;
  const scale = Math.min(1, LONGEST_SIDE / Math.max(width, height));
  const picture = await createImageBitmap(full, {
    resizeWidth: Math.max(1, Math.round(width * scale)),
    resizeHeight: Math.max(1, Math.round(height * scale)),
    resizeQuality: 'high',
  });
  full.close();
  return { width, height, picture };
});
