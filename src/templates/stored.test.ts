/*
 * Checks that the stored series and the picture files match one to one, and that one picture
 * decodes to known beads.
 */
import { expect, test } from 'vitest';
import * as series from './series';

/**
 * Every export of series has to be a builder that runs without arguments.
 */
const stored = Object.values(series).flatMap((build) => build());

test('every picture file has a name in its series, and every name a file', () => {
  const files = Object.keys(import.meta.glob('./pictures/*/*.txt'));
  // Only the first '2_' is replaced: clothing2_13_cap becomes ./pictures/clothing/13_cap.txt.
  const named = stored.map(({ id }) => `./pictures/${id.replace('2_', '/')}.txt`);
  expect(named.toSorted()).toEqual(files.toSorted());
});

test('a picture has its exact beads', () => {
  const cap = stored.find(({ id }) => id === 'clothing2_13_cap')!;
  const beads = cap.pixels.flat().filter((color) => color !== 0);
  expect(beads.length).toBe(1280);
  expect(new Set(beads).size).toBe(47);
  // The file's first beads, McMc after 18 empty cells, are of the colour M3.
  expect(cap.pixels[0].slice(16, 20)).toEqual([0, 0, 0xff697e81, 0xff697e81]);
});
