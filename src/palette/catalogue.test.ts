import { expect, test } from 'vitest';
import { colorByCode, filterColorSeries, isMacaronColor, palette } from './catalogue';

test('series keep the order of the catalogue', () => {
  const basic = filterColorSeries('basic');
  expect(basic).toHaveLength(36);
  expect(basic).toEqual(palette.filter((color) => basic.includes(color)));
  expect(filterColorSeries('earth')).toEqual(palette.filter(({ code }) => /^[GM]/.test(code)));
});

test.each([
  ['warm', 'rgb'],
  ['green', 'grb'],
  ['blue', 'bgr'],
  ['purple', 'brg'],
  ['pink', 'rbg'],
] as const)('the series %s has its colours: of %s, most of the first', (series, order) => {
  const colors = filterColorSeries(series);
  const sum = (channel: string) =>
    colors.reduce((sum, color) => sum + color[channel as 'r' | 'g' | 'b'], 0);
  expect([...'rgb'].sort((one, other) => sum(other) - sum(one)).join('')).toBe(order);
});

test.each([
  [255, 240, 240, true],
  [200, 200, 200, false],
  [171, 171, 170, false],
  [190, 170, 150, false],
  [190, 170, 151, true],
  [255, 150, 150, false],
  [0, 0, 0, false],
])('rgb(%i %i %i) is a macaron colour: %s', (r, g, b, expected) => {
  expect(isMacaronColor({ code: 'A1', r, g, b })).toBe(expected);
});

test('a code that the catalogue lacks always has the same colour of its own', () => {
  expect(colorByCode('A4')).toBe(palette.find(({ code }) => code === 'A4'));
  expect(colorByCode('Z1')).toEqual(colorByCode('Z1'));
  expect(colorByCode('Z1')).not.toMatchObject({ ...colorByCode('Z2'), code: 'Z1' });
});
