import { expect, test } from 'vitest';
import { filterColorSeries, type PaletteColor, palette } from './catalogue';
import { paletteMatcher } from './matching';

function plainSearch(r: number, g: number, b: number, colors: readonly PaletteColor[]) {
  const distances = colors.map((c) => (r - c.r) ** 2 + (g - c.g) ** 2 + (b - c.b) ** 2);
  return colors[distances.indexOf(Math.min(...distances))];
}

/** Colours on a coarse lattice: most points in between have several that are equally near. */
const lattice = [0, 64, 128, 192, 255]
  .flatMap((r) => [0, 64, 128, 192, 255].flatMap((g) => [0, 64, 128, 255].map((b) => [r, g, b])))
  .map(([r, g, b], index) => ({ code: `L${(index * 37) % 100}`, r, g, b }))
  .sort((one, other) => one.code.localeCompare(other.code));

test.each([
  ['the whole catalogue', palette],
  ['a small series', filterColorSeries('macaron')],
  ['colours full of ties', lattice],
  ['the same colour twice', [palette[5], palette[9], { ...palette[5], code: 'again' }]],
  ['a single colour', [palette[3]]],
])('the nearest colour of %s is the one a plain search finds', (_, colors) => {
  const match = paletteMatcher(colors);
  const wrong: number[][] = [];
  for (let r = 0; r < 256; r += 15) {
    for (let g = 0; g < 256; g += 5) {
      for (let b = r % 4; b < 256; b += 7) {
        if (match(r, g, b) !== plainSearch(r, g, b, colors)) wrong.push([r, g, b]);
      }
    }
  }
  expect(wrong).toEqual([]);
});
