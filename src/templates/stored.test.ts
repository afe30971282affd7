import { expect, test } from 'vitest';
import * as series from './series';
import { templateToJson } from './template';

const stored = Object.values(series).flatMap((build) => build());

test('every file is a named template, and every bead a colour of the catalogue', () => {
  const files = Object.keys(import.meta.glob('./pictures/*/*.txt'));
  const names = stored.map(({ id }) => `./pictures/${id.replace('2_', '/')}.txt`);
  expect(names.toSorted()).toEqual(files.toSorted());

  const broken = stored.filter(
    ({ pixels }) =>
      pixels.length !== 40 ||
      pixels.some((row) => row.length !== 40 || row.some((color) => color === undefined)),
  );
  expect(broken.map(({ id }) => id)).toEqual([]);
});

test('a picture has its exact beads', () => {
  const cap = stored.find(({ id }) => id === 'clothing2_13_cap')!;
  const beads = cap.pixels.flat().filter((color) => color !== 0);
  expect(beads.length).toBe(1280);
  expect(new Set(beads).size).toBe(47);
  // The file's first row has its first beads, McMc, after 18 empty cells. Mc is the colour M3.
  expect(cap.pixels[0].slice(16, 20)).toEqual([0, 0, 0xff697e81, 0xff697e81]);
});

test('the JSON form leaves out marks and tags that are not there', () => {
  const [cup] = series.buildDaily2Batch();
  const always = ['id', 'name', 'category', 'width', 'height', 'pixels'];
  expect(Object.keys(templateToJson(cup))).toEqual(always);
  const hot = { ...cup, isHot: true, tags: ['热门'] };
  expect(Object.keys(templateToJson(hot))).toEqual([...always, 'isHot', 'tags']);
});
