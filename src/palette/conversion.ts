import type { PaletteColor } from './catalogue';
import { paletteMatcher } from './matching';

/** The cells of a photo's pattern: `longSide` of them along its longer side, at least one across. */
export function patternSize(photoWidth: number, photoHeight: number, longSide: number) {
  const portrait = photoWidth < photoHeight;
  const [short, long] = portrait ? [photoWidth, photoHeight] : [photoHeight, photoWidth];
  // Multiplied first: 45 × 0.7 would come out below 31.5, and be rounded down.
  const shortSide = Math.max(1, Math.round((longSide * short) / long));
  return portrait ? { width: shortSide, height: longSide } : { width: longSide, height: shortSide };
}

export type Pixels = Pick<ImageData, 'width' | 'height' | 'data'>;

/**
 * The picture at another size: a new pixel is the mean of what it covers. Browsers can do this too,
 * but each comes to other colours.
 */
export function resizePixels(
  { width, height, data }: Pixels,
  columns: number,
  rows: number,
): Pixels {
  const resized = new Uint8ClampedArray(4 * columns * rows);
  for (let row = 0; row < rows; row++) {
    const top = (row * height) / rows;
    const bottom = ((row + 1) * height) / rows;
    for (let column = 0; column < columns; column++) {
      const left = (column * width) / columns;
      const right = ((column + 1) * width) / columns;
      let [r, g, b, area] = [0, 0, 0, 0];
      for (let y = Math.floor(top); y < bottom; y++) {
        const share = Math.min(y + 1, bottom) - Math.max(y, top);
        for (let x = Math.floor(left); x < right; x++) {
          const covered = share * (Math.min(x + 1, right) - Math.max(x, left));
          const at = 4 * (y * width + x);
          r += covered * data[at];
          g += covered * data[at + 1];
          b += covered * data[at + 2];
          area += covered;
        }
      }
      resized.set([r / area, g / area, b / area, 255], 4 * (row * columns + column));
    }
  }
  return { width: columns, height: rows, data: resized };
}

/**
 * The colours that are the nearest to the most pixels, `limit` of them at most, in the order of the
 * given ones. Pixels are RGBA bytes; alpha is ignored.
 */
export function matchPixelsToPalette(
  pixels: Uint8ClampedArray,
  colors: readonly PaletteColor[],
  limit: number,
): readonly PaletteColor[] {
  const match = paletteMatcher(colors);
  const counts = new Map<PaletteColor, number>();
  for (let i = 0; i < pixels.length; i += 4) {
    const color = match(pixels[i], pixels[i + 1], pixels[i + 2]);
    counts.set(color, (counts.get(color) ?? 0) + 1);
  }
  const kept = [...counts].sort((one, other) => other[1] - one[1]).slice(0, limit);
  const survivors = new Set(kept.map(([color]) => color));
  return colors.filter((color) => survivors.has(color));
}

/**
 * Turns a picture into beads, one a pixel. Dithering hands on what a bead's colour misses to the
 * cells right and below (Floyd–Steinberg).
 */
export function convertPixels(
  image: Pixels,
  colors: readonly PaletteColor[],
  maxColors: number,
  dither: boolean,
): { width: number; height: number; cells: PaletteColor[] } {
  const { width, height, data } = image;
  const match = paletteMatcher(matchPixelsToPalette(data, colors, maxColors));
  const cells: PaletteColor[] = [];
  // What the cells of this row and of the next are owed: three numbers each, and a cell's margin on
  // both sides for what falls off the edge.
  let owed = new Float64Array(3 * (width + 2));
  let owedBelow = new Float64Array(owed.length);
  const handOn = (at: number, error: number) => {
    owed[at + 3] += error * (7 / 16);
    owedBelow[at - 3] += error * (3 / 16);
    owedBelow[at] += error * (5 / 16);
    owedBelow[at + 3] += error * (1 / 16);
  };
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const pixel = 4 * cells.length;
      const at = 3 * (x + 1);
      // Limited before the error is taken: else it grows without end where no colour comes near.
      const r = limitChannel(data[pixel] + owed[at]);
      const g = limitChannel(data[pixel + 1] + owed[at + 1]);
      const b = limitChannel(data[pixel + 2] + owed[at + 2]);
      const color = match(Math.trunc(r), Math.trunc(g), Math.trunc(b));
      cells.push(color);
      if (dither) {
        handOn(at, r - color.r);
        handOn(at + 1, g - color.g);
        handOn(at + 2, b - color.b);
      }
    }
    [owed, owedBelow] = [owedBelow, owed.fill(0)];
  }
  return { width, height, cells };
}

function limitChannel(value: number): number {
  return Math.min(255, Math.max(0, value));
}
