/** Rows from the top, colours as 0xAARRGGBB; 0 is a cell without a bead, and painting with 0 erases. */
export type Grid = number[][];

/** The colour of every outline, and of dark details such as eyes. */
export const outlineColor = 0xff010101;

export const makeEmptyGrid = (rows: number, columns: number): Grid =>
  Array.from({ length: rows }, () => new Array<number>(columns).fill(0));

export const getPixelSafe = (grid: Grid, x: number, y: number) => grid[y]?.[x] ?? 0;

export function setPixelSafe(grid: Grid, x: number, y: number, color: number) {
  if (grid[y]?.[x] !== undefined) grid[y][x] = color;
}

/** Colours the cells that `isInside` accepts by their distance from the centre, within the reach. */
function fillAround(
  grid: Grid,
  [cx, cy]: [x: number, y: number],
  [reachX, reachY]: [x: number, y: number],
  color: number,
  isInside: (dx: number, dy: number) => boolean,
) {
  const lastX = Math.min(cx + reachX, grid[0].length - 1);
  const lastY = Math.min(cy + reachY, grid.length - 1);
  for (let y = Math.max(0, Math.ceil(cy - reachY)); y <= lastY; y++)
    for (let x = Math.max(0, Math.ceil(cx - reachX)); x <= lastX; x++)
      if (isInside(x - cx, y - cy)) grid[y][x] = color;
}

/** A disc that looks round in beads: it stays a third of a cell inside the radius. */
export function fillCircle(grid: Grid, cx: number, cy: number, color: number, radius: number) {
  const reach = radius - 0.35;
  const isInside = (dx: number, dy: number) => dx * dx + dy * dy <= reach * reach;
  fillAround(grid, [cx, cy], [radius, radius], color, isInside);
}

export function fillEllipse(
  grid: Grid,
  cx: number,
  cy: number,
  color: number,
  rx: number,
  ry: number,
) {
  const isInside = (dx: number, dy: number) => (dx / rx) ** 2 + (dy / ry) ** 2 <= 1;
  fillAround(grid, [cx, cy], [rx, ry], color, isInside);
}

export function fillRect(
  grid: Grid,
  x: number,
  y: number,
  width: number,
  height: number,
  color: number,
) {
  for (let row = y; row < y + height; row++)
    for (let column = x; column < x + width; column++) setPixelSafe(grid, column, row, color);
}

/** Erases what lay under its four corners: paint it before what it should stand on. */
export function fillRoundedRect(
  grid: Grid,
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  color: number,
) {
  fillRect(grid, x, y, width, height, color);
  for (const left of [x, x + width - radius])
    for (const top of [y, y + height - radius]) fillRect(grid, left, top, radius, radius, 0);
  for (const cx of [x + radius, x + width - radius - 1])
    for (const cy of [y + radius, y + height - radius - 1]) fillCircle(grid, cx, cy, color, radius);
}

const roundAwayFromZero = (value: number) => Math.sign(value) * Math.round(Math.abs(value));

/** A line with round ends. */
export function drawThickLine(
  grid: Grid,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  color: number,
  radius: number,
) {
  const steps = Math.max(Math.abs(x1 - x0), Math.abs(y1 - y0));
  for (let step = 0; step <= steps; step++) {
    const part = steps && step / steps;
    const x = roundAwayFromZero(x0 + (x1 - x0) * part);
    const y = roundAwayFromZero(y0 + (y1 - y0) * part);
    fillCircle(grid, x, y, color, radius);
  }
}

/** A line with square ends, as wide as the next odd number from the width up. */
export function drawBrushLine(
  grid: Grid,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  color: number,
  width = 1,
) {
  const half = Math.floor(width / 2);
  const dx = Math.abs(x1 - x0);
  const dy = Math.abs(y1 - y0);
  let [x, y, error] = [x0, y0, dx - dy];
  for (;;) {
    fillRect(grid, x - half, y - half, 2 * half + 1, 2 * half + 1, color);
    if (x === x1 && y === y1) return;
    const doubled = 2 * error;
    if (doubled > -dy) {
      error -= dy;
      x += x0 < x1 ? 1 : -1;
    }
    if (doubled < dx) {
      error += dx;
      y += y0 < y1 ? 1 : -1;
    }
  }
}

// biome-ignore format: the eight cells around one
const neighbors = [
  [-1, -1], [0, -1], [1, -1],
  [-1, 0], [1, 0],
  [-1, 1], [0, 1], [1, 1],
];

function findCells(grid: Grid, accepts: (color: number) => boolean) {
  const cells: [x: number, y: number][] = [];
  grid.forEach((row, y) => {
    row.forEach((color, x) => {
      if (accepts(color)) cells.push([x, y]);
    });
  });
  return cells;
}

/** Draws the dark line around everything painted, one cell wide, also inside of holes. */
export function addOutline(grid: Grid) {
  const solid = findCells(grid, (color) => color !== 0 && color !== outlineColor);
  for (const [x, y] of solid)
    for (const [dx, dy] of neighbors)
      if (!getPixelSafe(grid, x + dx, y + dy)) setPixelSafe(grid, x + dx, y + dy, outlineColor);
  pruneStrayOutline(grid, outlineColor);
}

/** Removes the lone cells and the spikes of a line that hardly touch anything painted. */
function pruneStrayOutline(grid: Grid, color: number) {
  const strays = findCells(grid, (other) => other === color).filter(([x, y]) => {
    const around = neighbors.map(([dx, dy]) => getPixelSafe(grid, x + dx, y + dy));
    const same = around.filter((other) => other === color).length;
    const solid = around.filter((other) => other !== 0 && other !== color).length;
    return same <= 1 && solid <= 2;
  });
  for (const [x, y] of strays) grid[y][x] = 0;
}

/** Paints each character in its colour; a character without one leaves its cell empty. */
export function paintCharacterRows(
  grid: Grid,
  rows: readonly string[],
  colors: Readonly<Record<string, number>>,
) {
  rows.forEach((row, y) => {
    [...row].forEach((character, x) => {
      if (character in colors) grid[y][x] = colors[character];
    });
  });
}
