import { beadImage } from '../components/beadImage';
import type { PixelTemplate } from './template';

const images = new WeakMap<PixelTemplate, string>();
const pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;

/**
 * The address of a template's picture, a pixel for each bead. Shown as canvases the pictures would
 * each get a layer of their own from the browser, and scrolling would jerk.
 */
export function imageOf(template: PixelTemplate): string {
  const known = images.get(template);
  if (known) return known;
  const { width, height, pixels } = template;
  const image = beadImage(width, height, (x, y) => pixels[y][x]);
  pen.canvas.width = width;
  pen.canvas.height = height;
  pen.putImageData(image, 0, 0);
  const url = pen.canvas.toDataURL();
  images.set(template, url);
  return url;
}

/** More than between two frames: nothing moves on the screen. */
const QUIET_MS = 17;

/**
 * Paints ahead while nothing else is to do, so that a fast scroll only has to show the pictures.
 * Where the browser doesn't tell when that is, each is painted when it is first shown.
 */
export function prepareImages(templates: readonly PixelTemplate[]): void {
  let next = 0;
  const paintSome = (idle: IdleDeadline) => {
    while (next < templates.length && idle.timeRemaining() > QUIET_MS) imageOf(templates[next++]);
    if (next < templates.length) requestIdleCallback(paintSome);
  };
  if ('requestIdleCallback' in window) requestIdleCallback(paintSome);
}
