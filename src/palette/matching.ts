import type { PaletteColor } from './catalogue';

/**
 * Finds the colour of the palette that is nearest to a red, green and blue of 0 to 255: the least
 * squared distance, and the earlier colour where two are equally near.
 */
export function nearestPaletteColor(
  r: number,
  g: number,
  b: number,
  palette: readonly PaletteColor[],
): PaletteColor {
  let best = palette[0];
  let bestDistance = squaredDistance(best, r, g, b);
  for (let i = 1; i < palette.length; i++) {
    const distance = squaredDistance(palette[i], r, g, b);
    if (distance < bestDistance) {
      best = palette[i];
      bestDistance = distance;
    }
  }
  return best;
}

/** Multiplied out: until the browser has optimised it, `**` takes many times as long. */
function squaredDistance(color: PaletteColor, r: number, g: number, b: number): number {
  const red = r - color.r;
  const green = g - color.g;
  const blue = b - color.b;
  return red * red + green * green + blue * blue;
}

/**
 * The same search, for the thousands of colours of a photo. It cuts the colour space into boxes of 32
 * a side. A box remembers which colours can be the nearest to a point in it: a dozen, found when the
 * box is first asked for.
 */
export function paletteMatcher(palette: readonly PaletteColor[]) {
  const boxes: (readonly PaletteColor[] | undefined)[] = new Array(8 ** 3).fill(undefined);
  const middle = (channel: number) => (channel & ~31) + TO_MIDDLE;
  return (r: number, g: number, b: number): PaletteColor => {
    const box = ((r >> 5) * 8 + (g >> 5)) * 8 + (b >> 5);
    boxes[box] ??= colorsNear(middle(r), middle(g), middle(b), palette);
    return nearestPaletteColor(r, g, b, boxes[box]);
  };
}

/** From a box's first colour, or its last, to its middle. */
const TO_MIDDLE = 31 / 2;

/**
 * Takes the colour nearest to the middle of a box, and keeps every colour that is as near as it
 * somewhere in the box. From the middle to a corner, the difference of their squared distances
 * changes by at most 2 × the way there × the difference of the two colours.
 */
function colorsNear(r: number, g: number, b: number, palette: readonly PaletteColor[]) {
  const middle = nearestPaletteColor(r, g, b, palette);
  const distance = squaredDistance(middle, r, g, b);
  return palette.filter((color) => {
    const difference =
      Math.abs(color.r - middle.r) + Math.abs(color.g - middle.g) + Math.abs(color.b - middle.b);
    return squaredDistance(color, r, g, b) - distance <= 2 * TO_MIDDLE * difference;
  });
}
