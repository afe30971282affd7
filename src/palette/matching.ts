import type { PaletteColor } from './catalogue';

type Match = (r: number, g: number, b: number) => PaletteColor;

const matchers = new WeakMap<readonly PaletteColor[], Match>();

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
  return paletteMatcher(palette)(r, g, b);
}

/** The same search for many colours in a row. */
export function paletteMatcher(palette: readonly PaletteColor[]): Match {
  let match = matchers.get(palette);
  if (!match) {
    match = createMatcher(palette);
    matchers.set(palette, match);
  }
  return match;
}

/**
 * The colour space is cut into boxes of 16 × 16 × 16, and a box remembers which colours can be
 * the nearest to any point in it: a handful, found when the box is first asked for.
 */
function createMatcher(palette: readonly PaletteColor[]): Match {
  const boxes: (readonly PaletteColor[] | undefined)[] = new Array(4096).fill(undefined);
  return (r, g, b) => {
    const box = ((r >> 4) << 8) | ((g >> 4) << 4) | (b >> 4);
    let candidates = boxes[box];
    if (!candidates) {
      candidates = colorsNearBox(palette, (r & 240) + 7.5, (g & 240) + 7.5, (b & 240) + 7.5);
      boxes[box] = candidates;
    }
    return bruteNearest(r, g, b, candidates);
  };
}

function squaredDistance(color: PaletteColor, r: number, g: number, b: number): number {
  return (r - color.r) ** 2 + (g - color.g) ** 2 + (b - color.b) ** 2;
}

function bruteNearest(r: number, g: number, b: number, colors: readonly PaletteColor[]) {
  let best = colors[0];
  let bestDistance = Number.POSITIVE_INFINITY;
  for (const color of colors) {
    const distance = squaredDistance(color, r, g, b);
    if (distance < bestDistance) {
      best = color;
      bestDistance = distance;
    }
  }
  return best;
}

/**
 * Takes the colour nearest to the middle of the box, and keeps every colour that is as near as it
 * somewhere in the box. The difference of the two squared distances is linear in each channel, so
 * it changes by at most 15 × the difference of the colours from the middle to a corner.
 */
function colorsNearBox(palette: readonly PaletteColor[], r: number, g: number, b: number) {
  const middle = bruteNearest(r, g, b, palette);
  const distance = squaredDistance(middle, r, g, b);
  return palette.filter((color) => {
    const spread =
      Math.abs(color.r - middle.r) + Math.abs(color.g - middle.g) + Math.abs(color.b - middle.b);
    return squaredDistance(color, r, g, b) - distance <= 15 * spread;
  });
}
