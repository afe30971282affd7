/*
 * Pins down the measurements of the plant shapes on a 40 × 40 grid. Most checks compare the first
 * and last painted column of chosen rows, which catches a shifted or lopsided shape without
 * storing the whole picture; the blossom is checked by the colour of single cells.
 */
import { expect, test } from 'vitest';
import { type Grid, makeEmptyGrid } from './kit';
import { drawBlossom, drawHeartLeaf, drawPineTier, drawPot } from './plantShapes';

const painted = (paint: (grid: Grid) => void) => {
  const grid = makeEmptyGrid(40, 40);
  paint(grid);
  return grid;
};

/** The first and last painted column of a row. */
const span = (row: number[]) => [row.findIndex(Boolean), row.findLastIndex(Boolean)];

test('a heart leaf points where it is told', () => {
  // Counts how many cells the leaf extends from its centre (20, 20) in each direction.
  const reach = (tip: 'down' | 'up' | 'left' | 'right') => {
    const grid = painted((g) => drawHeartLeaf(g, 20, 20, 7, tip, 1));
    const rows = grid.flatMap((row, y) => (row.some(Boolean) ? [y] : []));
    const spans = grid.filter((row) => row.some(Boolean)).map(span);
    return {
      up: 20 - rows[0],
      down: rows.at(-1)! - 20,
      left: 20 - Math.min(...spans.map(([first]) => first)),
      right: Math.max(...spans.map(([, last]) => last)) - 20,
    };
  };
  // The side with the tip is the shorter one: size 7 puts the tip 7 cells from the centre, while
  // the two lobes reach 8 the other way.
  expect(reach('down')).toEqual({ up: 8, down: 7, left: 7, right: 7 });
  expect(reach('up')).toEqual({ up: 7, down: 8, left: 7, right: 7 });
  expect(reach('right')).toEqual({ up: 7, down: 7, left: 8, right: 7 });
  expect(reach('left')).toEqual({ up: 7, down: 7, left: 7, right: 8 });
});

test('a pine tier widens evenly, halves rounded up', () => {
  const grid = painted((g) => drawPineTier(g, 5, 9, 1, 3));
  // The half width grows from 1 to 3 over four steps of 0.5, so row 6 has 1.5 and is drawn with 2.
  expect(grid.slice(5, 10).map(span)).toEqual([
    [19, 21],
    [18, 22],
    [18, 22],
    [17, 23],
    [17, 23],
  ]);
});

test('a pot is round at its shoulders and its foot', () => {
  const grid = painted((g) => drawPot(g, 9, 23, 9, 1));
  expect([30, 31, 34, 38].map((y) => span(grid[y]))).toEqual([
    [13, 27],
    [11, 29],
    [9, 31],
    [13, 27],
  ]);
});

test('a blossom has a yellow heart, brightest below the middle', () => {
  const grid = painted((g) => drawBlossom(g, 20, 20));
  // The heart is centred one row below the blossom. The bright cells lie left, right and below
  // that centre, so (20, 21) itself keeps the darker yellow.
  expect([grid[21][20], grid[22][20], grid[20][20]]).toEqual([0xffffc734, 0xfff0d83a, 0xffffc734]);
  expect(grid[15][20]).toBe(0xfffcc1dd);
});
