/*
 * Offers the shapes that several plants share: pots, leaves, petals, blossoms, pine tiers and
 * heart leaves. Some take a plain colour and write directly to the grid they get, so a caller can
 * run them inside its own `paintPart`; `paintLeaf` and `paintPetals` take a tone and open a part
 * for each leaf or petal.
 */
import {
  drawBrushLine,
  fillCircle,
  fillRect,
  type Grid,
  getPixelSafe,
  outlineColor,
  setPixelSafe,
} from './kit';
import { fillDrop, fillTaper, paintPart, type Tone, tones } from './style';

/** A flower pot that begins at row 30. */
export function drawPot(grid: Grid, x: number, width: number, height: number, color: number) {
  // The corners are left out here and rounded by the discs below. A height of 9 leaves one row for
  // the sides, and both pairs of discs then fall on row 34.
  fillRect(grid, x + 4, 30, width - 8, height, color);
  fillRect(grid, x, 34, 4, height - 8, color);
  fillRect(grid, x + width - 4, 34, 4, height - 8, color);
  for (const cx of [x + 4, x + width - 5])
    for (const cy of [34, height + 25]) fillCircle(grid, cx, cy, color, 4);
}

/** A leaf or a pointed petal from its foot to its tip, widest in between. */
export function fillLeaf(
  grid: Grid,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  color: number,
  radius: number,
) {
  // The widest point lies 45% of the way to the tip. Both drops share it and its radius, so they
  // join without a step.
  const [x, y] = [x0 + (x1 - x0) * 0.45, y0 + (y1 - y0) * 0.45];
  fillDrop(grid, x0, y0, x, y, color, 1, radius);
  fillDrop(grid, x, y, x1, y1, color, radius, 1);
}

/** A leaf of its own with a vein. */
export function paintLeaf(
  grid: Grid,
  tone: Tone,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  radius: number,
) {
  paintPart(grid, tone, (leaf, color) => fillLeaf(leaf, x0, y0, x1, y1, color, radius));
  // The vein ends 70% of the way along the leaf. It must end on a whole cell, or `drawBrushLine`
  // would never reach its end: from (20, 36) to (37, 30) that is (31.9, 31.8), rounded to (32,
  // 32). The foot must be whole for the same reason.
  const [x, y] = [x0 + (x1 - x0) * 0.7, y0 + (y1 - y0) * 0.7].map(Math.round);
  drawBrushLine(grid, x0, y0, x, y, tone.dark);
}

/** Petals around (cx, cy), each lying over the one before. */
export function paintPetals(
  grid: Grid,
  tone: Tone,
  cx: number,
  cy: number,
  count: number,
  reach: number,
  radius: number,
  tipRadius: number,
) {
  for (let turn = 0; turn < count; turn++) {
    const angle = (turn / count) * 2 * Math.PI;
    // Turn 0 points straight up, as rows grow downwards, and the petals follow clockwise.
    const [dx, dy] = [Math.sin(angle), -Math.cos(angle)];
    paintPart(grid, tone, (petal, color) =>
      fillDrop(
        petal,
        cx + dx * reach * 0.5,
        cy + dy * reach * 0.5,
        cx + dx * reach,
        cy + dy * reach,
        color,
        radius,
        tipRadius,
      ),
    );
  }
}

/** A cherry blossom of five petals around (x, y). */
export function drawBlossom(grid: Grid, x: number, y: number) {
  const petals = [
    [0, -4],
    [-4, 0],
    [4, 0],
    [-3, 3],
    [3, 3],
  ];
  // Petals first, since the paler middle and the yellow heart cover their inner ends.
  for (const [dx, dy] of petals) fillCircle(grid, x + dx, y + dy, 0xfffcc1dd, 2.6);
  fillCircle(grid, x, y, 0xfffddbe9, 2.4);
  fillCircle(grid, x, y + 1, 0xffffc734, 2);
  for (const [px, py] of [
    [x - 1, y + 1],
    [x + 1, y + 1],
    [x, y + 2],
  ])
    if (![0, outlineColor].includes(getPixelSafe(grid, px, py)))
      setPixelSafe(grid, px, py, 0xfff0d83a);
}

/** One storey of a pine around column 20. */
export const drawPineTier = (
  grid: Grid,
  top: number,
  bottom: number,
  halfTop: number,
  halfBottom: number,
) => fillTaper(grid, 20, top, bottom, tones.fresh.base, halfTop, halfBottom);

/** Where the tip of a heart points. */
const heartTurns = {
  // Each entry turns a point of the picture into the heart's own axes, where the tip lies at v =
  // -1. For `right`, v is -x, so the tip lands at x = 1.
  down: (x: number, y: number) => [x, y],
  up: (x: number, y: number) => [-x, -y],
  right: (x: number, y: number) => [y, -x],
  left: (x: number, y: number) => [-y, x],
};

/**
 * The heart curve with v pointing up. (0, -1) lies on its border, while (0, 1.1) is outside, in
 * the notch between the lobes.
 */
const isInsideHeart = (u: number, v: number) => (u * u + v * v - 1) ** 3 - u * u * v ** 3 <= 0;

export function drawHeartLeaf(
  grid: Grid,
  cx: number,
  cy: number,
  size: number,
  tip: keyof typeof heartTurns,
  color: number,
) {
  // A square that is larger than the heart, which stays within about 1.3 times the size. The
  // centre must be a whole cell, because the loops count from it and use the results as indexes.
  const reach = Math.ceil(2.2 * size);
  for (let y = cy - reach; y <= cy + reach; y++)
    for (let x = cx - reach; x <= cx + reach; x++) {
      // Uses cy - y because rows grow downwards while v grows upwards.
      const [u, v] = heartTurns[tip]((x - cx) / size, (cy - y) / size);
      if (isInsideHeart(u, v)) setPixelSafe(grid, x, y, color);
    }
}
