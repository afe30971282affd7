/*
 * Checks the drawing primitives on tiny grids by turning each result into rows of characters that
 * can be compared by eye. `painted` makes an empty grid, runs one paint function and passes the
 * result through `look`. The table covers shapes and their rounding, while separate tests cover
 * access outside of the grid and the outline.
 */
import { expect, test } from 'vitest';
import {
  addOutline,
  drawBrushLine,
  drawThickLine,
  fillCircle,
  fillEllipse,
  fillRoundedRect,
  type Grid,
  getPixelSafe,
  makeEmptyGrid,
  outlineColor,
  setPixelSafe,
} from './kit';

/**
 * Stands for paint in general: it only has to differ from 0 and from `outlineColor`.
 */
const red = 0xfffb2a40;

/** What a grid looks like: `#` for a painted cell, `o` for the outline. */
const look = (grid: Grid) =>
  grid.map((row) => row.map((c) => (c === outlineColor ? 'o' : c ? '#' : '.')).join(''));

const painted = (rows: number, columns: number, paint: (grid: Grid) => void) => {
  const grid = makeEmptyGrid(rows, columns);
  paint(grid);
  return look(grid);
};

// The thick line shows the rounding: from (0, 0) to (2, 1) its middle step has y = 0.5, which
// becomes 1.
test.each<[string, string[], (grid: Grid) => void]>([
  ['radius 1 is one cell', ['...', '.#.', '...'], (g) => fillCircle(g, 1, 1, red, 1)],
  ['radius 1.4 is a plus', ['.#.', '###', '.#.'], (g) => fillCircle(g, 1, 1, red, 1.4)],
  ['radius 2 is a block', ['###', '###', '###'], (g) => fillCircle(g, 1, 1, red, 2)],
  [
    'radius 2.6 lacks only the corners',
    ['.###.', '#####', '#####', '#####', '.###.'],
    (g) => fillCircle(g, 2, 2, red, 2.6),
  ],
  ['a disc is cut at the edges', ['##', '##'], (g) => fillCircle(g, 0, 0, red, 2)],
  [
    'an ellipse reaches its full half axes',
    ['...#...', '#######', '...#...'],
    (g) => fillEllipse(g, 3, 1, red, 3, 1),
  ],
  [
    'a rounded rectangle clears its corners',
    ['....', '....', '.##.', '.##.', '....'],
    (g) => fillRoundedRect(g, 1, 1, 2, 4, 1, red),
  ],
  [
    'a thick line without length is a disc',
    ['.#.', '###', '.#.'],
    (g) => drawThickLine(g, 1, 1, 1, 1, red, 1.4),
  ],
  ['a thick line rounds halves up', ['#..', '.##'], (g) => drawThickLine(g, 0, 0, 2, 1, red, 1)],
  ['a thin brush line', ['...#', '..#.', '..#.', '.#..'], (g) => drawBrushLine(g, 1, 3, 3, 0, red)],
  [
    'a brush of width 4 stamps 5 × 5',
    ['######.', '#######', '#######', '#######', '#######', '..#####'],
    (g) => drawBrushLine(g, 2, 2, 4, 3, red, 4),
  ],
])('%s', (_, rows, paint) => {
  // The expected rows also set the size of the grid, so a shape is cut wherever its picture ends.
  expect(painted(rows.length, rows[0].length, paint)).toEqual(rows);
});

test('reads nothing and writes nothing outside of the grid', () => {
  const grid = makeEmptyGrid(2, 3);
  // One point beyond each of the four sides.
  for (const [x, y] of [
    [-1, 0],
    [3, 0],
    [0, -1],
    [0, 2],
  ]) {
    setPixelSafe(grid, x, y, red);
    expect(getPixelSafe(grid, x, y)).toBe(0);
  }
  // Also proves that no write landed in a neighbouring row.
  expect(grid).toEqual(makeEmptyGrid(2, 3));
});

test('outlines what is painted, also in holes, and drops dark cells that touch nothing', () => {
  const ring = ['.......', '.#####.', '.#...#.', '.#...#.', '.#...#.', '.#####.', '......o'];
  // A dot has no entry in the lookup, so `??` turns it into an empty cell.
  const grid = ring.map((row) => [...row].map((c) => ({ '#': red, o: outlineColor })[c] ?? 0));
  addOutline(grid);
  // The middle of the hole stays empty because none of its eight neighbours is painted.
  expect(look(grid)).toEqual([
    'ooooooo',
    'o#####o',
    'o#ooo#o',
    'o#o.o#o',
    'o#ooo#o',
    'o#####o',
    'ooooooo',
  ]);

  // A lone dark cell has no neighbours at all, so pruning removes it.
  const speck = makeEmptyGrid(3, 3);
  speck[1][1] = outlineColor;
  addOutline(speck);
  expect(speck).toEqual(makeEmptyGrid(3, 3));
});
