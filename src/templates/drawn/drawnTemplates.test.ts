/*
 * Paints the drawn templates and checks frame size and colours, with the strawberry held to rules
 * of its own.
 */
import { expect, test } from 'vitest';
import { packColor, palette } from '../../palette/catalogue';
import { drawnTemplates } from './drawnTemplates';
import { outlineColor } from './kit';

/**
 * Packed like the grid cells, so the two can be compared directly.
 */
const beadColors = new Set(palette.map(packColor));
const [strawberry, ...others] = drawnTemplates;

test('the strawberry keeps its own size and line', () => {
  const grid = strawberry.draw();
  expect([grid.length, ...new Set(grid.map((row) => row.length))]).toEqual([37, 31]);
  const black = 0xff000000;
  // Empty cells are 0 and drop out, which leaves column and colour of the painted ones.
  expect(grid[3].flatMap((color, x) => (color ? [[x, color]] : []))).toEqual([
    [16, black],
    [17, black],
  ]);
});

test.each(others)('$name fills its frame with beads', (template) => {
  const grid = template.draw();
  expect([grid.length, ...new Set(grid.map((row) => row.length))]).toEqual([40, 40]);
  const colors = new Set(grid.flat());
  expect(colors).toContain(outlineColor);
  // An empty cell is allowed but is no bead colour, so it must go before the comparison.
  colors.delete(0);
  expect([...colors].filter((color) => !beadColors.has(color))).toEqual([]);
});
