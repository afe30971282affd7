import type { PaletteColor } from './catalogue';

type Match = (r: number, g: number, b: number) => PaletteColor;
type Candidates = (r: number, g: number, b: number) => readonly PaletteColor[];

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

/** The same search, for many colours in a row. */
export function paletteMatcher(palette: readonly PaletteColor[]): Match {
  let match = matchers.get(palette);
  if (!match) {
    const candidates = cutIntoBoxes(
      5,
      cutIntoBoxes(6, () => palette),
    );
    match = (r, g, b) => searchAll(r, g, b, candidates(r, g, b));
    matchers.set(palette, match);
  }
  return match;
}

/**
 * Cuts the colour space into boxes of 2 ** bits a side. A box remembers which of the given colours
 * can be the nearest to a point in it: a dozen, found when the box is first asked for.
 */
function cutIntoBoxes(bits: number, colors: Candidates): Candidates {
  const perSide = 256 >> bits;
  const boxes: (readonly PaletteColor[] | undefined)[] = new Array(perSide ** 3).fill(undefined);
  const toMiddle = (2 ** bits - 1) / 2;
  const middle = (channel: number) => ((channel >> bits) << bits) + toMiddle;
  return (r, g, b) => {
    const box = ((r >> bits) * perSide + (g >> bits)) * perSide + (b >> bits);
    boxes[box] ??= colorsNear(middle(r), middle(g), middle(b), toMiddle, colors(r, g, b));
    return boxes[box];
  };
}

/**
 * Takes the colour nearest to the middle of a box, and keeps every colour that is as near as it
 * somewhere in the box. From the middle to a corner, the difference of their squared distances
 * changes by at most 2 × the way there × the difference of the two colours.
 */
function colorsNear(
  r: number,
  g: number,
  b: number,
  toCorner: number,
  colors: readonly PaletteColor[],
) {
  const middle = searchAll(r, g, b, colors);
  const distance = squaredDistance(middle, r, g, b);
  return colors.filter((color) => {
    const difference =
      Math.abs(color.r - middle.r) + Math.abs(color.g - middle.g) + Math.abs(color.b - middle.b);
    return squaredDistance(color, r, g, b) - distance <= 2 * toCorner * difference;
  });
}

/**
 * Finds the same colour without preparing anything: quicker for a few hundred searches, as when each
 * colour of a picture is looked up once.
 */
export function searchAll(
  r: number,
  g: number,
  b: number,
  colors: readonly PaletteColor[],
): PaletteColor {
  let best = colors[0];
  let bestDistance = squaredDistance(best, r, g, b);
  for (let i = 1; i < colors.length; i++) {
    const distance = squaredDistance(colors[i], r, g, b);
    if (distance < bestDistance) {
      best = colors[i];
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
