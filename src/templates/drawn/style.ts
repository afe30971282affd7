import {
  fillCircle,
  fillEllipse,
  fillRect,
  type Grid,
  getPixelSafe,
  makeEmptyGrid,
  outlineColor,
  setPixelSafe,
} from './kit';

/** A colour as a shape wears it: the shadow at its lower right, itself, and the light at its upper left. */
export interface Tone {
  readonly dark: number;
  readonly base: number;
  readonly light: number;
}

const tone = (dark: number, base: number, light: number): Tone => ({ dark, base, light });

/** Every colour is one of the bead catalogue, so that the editor shows what the library showed. */
export const tones = {
  red: tone(0xffd50527, 0xfffb2a40, 0xfffd7e77),
  coral: tone(0xffbe454a, 0xfff45c45, 0xfffd7e77),
  pink: tone(0xffe8649e, 0xfff693bf, 0xfffcc1dd),
  blossom: tone(0xfff693bf, 0xfffcc1dd, 0xfff7e3ec),
  carrot: tone(0xffa5452f, 0xfff47e38, 0xfffda951),
  orange: tone(0xffdd7d41, 0xfffda951, 0xfffec993),
  yellow: tone(0xffe3a014, 0xffffc734, 0xfffde173),
  lemon: tone(0xffe3a014, 0xfff7ec5c, 0xfffcff92),
  dough: tone(0xffda8c42, 0xfffcbf80, 0xfffedb99),
  cocoa: tone(0xff592323, 0xff713d2f, 0xff985c3a),
  brown: tone(0xff713d2f, 0xff985c3a, 0xffb2714b),
  tan: tone(0xff985c3a, 0xffd07f4a, 0xfffda276),
  clay: tone(0xffa5452f, 0xffdd7d41, 0xfff79d5f),
  leaf: tone(0xff1a6e3d, 0xff1d9b54, 0xff64e0a4),
  fresh: tone(0xff1d9b54, 0xffabe84f, 0xffe3fbb1),
  mint: tone(0xff3eae7c, 0xff9ee5bb, 0xffd5fcf7),
  sky: tone(0xff54a7e9, 0xffa2e0f7, 0xffd5fcf7),
  blue: tone(0xff3977ca, 0xff54a7e9, 0xffa2e0f7),
  navy: tone(0xff1e334e, 0xff364a89, 0xff54a7e9),
  purple: tone(0xff8758a9, 0xffb37bdc, 0xffd5b9f4),
  lilac: tone(0xffb37bdc, 0xffd5b9f4, 0xffeadbf8),
  coal: tone(0xff2c2c2c, 0xff464648, 0xff878787),
  grey: tone(0xff878787, 0xffb4b4b4, 0xffebebeb),
  cream: tone(0xfff2d8c1, 0xfffdf6ee, 0xffffffff),
  snow: tone(0xffd0def9, 0xfffbfbfb, 0xffffffff),
} as const;

export const white = 0xffffffff;
export const blush = 0xfffcadb2;

/**
 * Lays a part of the picture over the rest: in shadow along its lower right edge, with a band of
 * light inside its upper left one, and a dark line where it covers another part.
 */
export function paintPart(
  grid: Grid,
  { dark, base, light }: Tone,
  paint: (part: Grid, color: number) => void,
) {
  const part = makeEmptyGrid(grid.length, grid[0].length);
  paint(part, base);
  const isPart = (x: number, y: number) => getPixelSafe(part, x, y) !== 0;
  part.forEach((row, y) => {
    row.forEach((color, x) => {
      if (!color) {
        if (grid[y][x] && (isPart(x + 1, y) || isPart(x, y + 1))) grid[y][x] = dark;
      } else if (!isPart(x + 1, y + 2)) grid[y][x] = dark;
      else if (isPart(x - 1, y - 1) && !isPart(x - 2, y - 3)) grid[y][x] = light;
      else grid[y][x] = color;
    });
  });
}

export const paintBall = (grid: Grid, cx: number, cy: number, tone: Tone, rx: number, ry = rx) =>
  paintPart(grid, tone, (ball, color) => fillEllipse(ball, cx, cy, color, rx, ry));

/** Reads 'x,y x,y …': many places at a glance. */
export const places = (text: string) =>
  text.split(' ').map((place) => place.split(',').map(Number));

/** A line whose width changes from one end to the other: ears, petals, leaves, tails. */
export function fillDrop(
  grid: Grid,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  color: number,
  radius0: number,
  radius1: number,
) {
  const steps = 2 * Math.max(Math.abs(x1 - x0), Math.abs(y1 - y0));
  for (let step = 0; step <= steps; step++) {
    const between = (from: number, to: number) => from + ((to - from) * step) / steps;
    fillCircle(grid, between(x0, x1), between(y0, y1), color, between(radius0, radius1));
  }
}

/** A big eye with its sparks. */
export function paintEye(grid: Grid, x: number, y: number) {
  fillEllipse(grid, x, y, outlineColor, 2.4, 3.6);
  fillRect(grid, x - 1, y - 2, 2, 2, white);
  setPixelSafe(grid, x + 1, y + 2, white);
}

/** Two eyes of a face seen from the front, at the same distance from its middle. */
export function paintEyes(grid: Grid, y: number, distance: number) {
  for (const x of [20 - distance, 20 + distance]) paintEye(grid, x, y);
}

export function paintCheeks(grid: Grid, y: number, distance: number) {
  for (const x of [20 - distance, 20 + distance]) fillEllipse(grid, x, y, blush, 2.5, 1.2);
}

/** A small nose and the smile that hangs from it. */
export function paintSmile(grid: Grid, y: number, nose: number = outlineColor) {
  fillRect(grid, 19, y, 3, 1, nose);
  setPixelSafe(grid, 20, y + 1, nose);
  for (const x of [17, 20, 23]) setPixelSafe(grid, x, y + 2, outlineColor);
  for (const x of [18, 19, 21, 22]) setPixelSafe(grid, x, y + 3, outlineColor);
}

/** Discs in a ring, the first one at the top: petals, wool, frills. */
export function fillRing(
  grid: Grid,
  cx: number,
  cy: number,
  color: number,
  count: number,
  distance: number,
  radius: number,
) {
  for (let turn = 0; turn < count; turn++) {
    const angle = (turn / count) * 2 * Math.PI;
    const x = Math.round(cx + Math.sin(angle) * distance);
    const y = Math.round(cy - Math.cos(angle) * distance);
    fillCircle(grid, x, y, color, radius);
  }
}

/** Rows around the column `cx` that grow or shrink evenly: cups, cones, slices, skirts. */
export function fillTaper(
  grid: Grid,
  cx: number,
  top: number,
  bottom: number,
  color: number,
  halfTop: number,
  halfBottom: number,
) {
  for (let y = top; y <= bottom; y++) {
    const half = Math.round(
      halfTop + ((y - top) / Math.max(1, bottom - top)) * (halfBottom - halfTop),
    );
    fillRect(grid, cx - half, y, 2 * half + 1, 1, color);
  }
}

/** Sugar strands, lying and standing by turns. */
export function paintSprinkles(grid: Grid, where: string) {
  const colors = [white, tones.yellow.base, tones.blue.base, tones.red.base, tones.fresh.base];
  places(where).forEach(([x, y], index) => {
    const lies = index % 2;
    fillRect(grid, x, y, lies ? 3 : 1, lies ? 1 : 3, colors[index % colors.length]);
  });
}

/** The small sitting body under a big head, with its belly and two feet. */
export function paintBody(grid: Grid, tone: Tone, belly: number = white) {
  paintBall(grid, 20, 33, tone, 9.4, 5.4);
  fillEllipse(grid, 20, 34, belly, 4.4, 4.4);
  for (const x of [14, 26]) paintBall(grid, x, 37, tone, 3.4, 1.6);
}
