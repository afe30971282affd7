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
/** What one takes on a slow phone. */
const PICTURE_MS = 5;

type Work = (idle: Pick<IdleDeadline, 'timeRemaining'>) => void;

/** Safari doesn't tell when it is idle. A few milliseconds out of fifty disturb nobody. */
function whenIdle(work: Work): void {
  if ('requestIdleCallback' in window) return void requestIdleCallback(work);
  setTimeout(() => {
    const end = performance.now() + 6;
    work({ timeRemaining: () => (performance.now() < end ? Number.POSITIVE_INFINITY : 0) });
  }, 50);
}

/** Paints ahead while nothing else is to do, so that a fast scroll only has to show the pictures. */
export function prepareImages(templates: readonly PixelTemplate[]): void {
  let next = 0;
  const paintSome: Work = (idle) => {
    const isQuiet = idle.timeRemaining() > QUIET_MS;
    while (isQuiet && next < templates.length && idle.timeRemaining() > PICTURE_MS) {
      imageOf(templates[next++]);
    }
    if (next < templates.length) whenIdle(paintSome);
  };
  whenIdle(paintSome);
}
