import { expect, test } from 'vitest';
import { filterColorSeries, type PaletteColor, palette } from './catalogue';
import { convertPixels, matchPixelsToPalette, patternSize, resizePixels } from './conversion';

test.each([
  [4000, 3000, 40, { width: 40, height: 30 }],
  [3000, 4000, 40, { width: 30, height: 40 }],
  [1000, 1000, 40, { width: 40, height: 40 }],
  [1000, 10, 40, { width: 40, height: 1 }],
  [3, 2, 80, { width: 80, height: 53 }],
  [700, 1000, 45, { width: 32, height: 45 }],
])('a photo of %i × %i with %i cells along it', (width, height, longSide, size) => {
  expect(patternSize(width, height, longSide)).toEqual(size);
});

function image(width: number, colors: { r: number; g: number; b: number }[]) {
  const data = new Uint8ClampedArray(colors.flatMap(({ r, g, b }) => [r, g, b, 255]));
  return { width, height: colors.length / width, data };
}

const codes = (cells: readonly PaletteColor[]) => cells.map(({ code }) => code).join(' ');

test('a resized picture has the mean of what each new pixel covers', () => {
  const resize = (columns: number, levels: number[], newColumns: number) =>
    Array.from(resizePixels(image(columns, levels.map(grey)), newColumns, 1).data).filter(
      (_, at) => at % 4 === 0,
    );
  expect(resize(3, [0, 60, 240], 2)).toEqual([20, 180]);
  expect(resize(2, [10, 20, 30, 40], 1)).toEqual([25]);
  expect(resize(2, [10, 20], 4)).toEqual([10, 10, 20, 20]);
});

test('the colours of the most pixels survive, in catalogue order', () => {
  const [first, , third, , fifth] = palette;
  const { data } = image(6, [fifth, fifth, third, fifth, first, third]);
  expect(matchPixelsToPalette(data, palette, 20)).toEqual([first, third, fifth]);
  expect(matchPixelsToPalette(data, palette, 2)).toEqual([third, fifth]);
});

const black = { code: 'H7', r: 0, g: 0, b: 0 };
const white = { code: 'H1', r: 255, g: 255, b: 255 };
const grey = (level: number) => ({ r: level, g: level, b: level });

test('dithering hands each error on to the right and below', () => {
  // Black and white for both to survive, then a grey whose errors decide the other cells:
  // 100 → H7, rest 100; 100 + 43.75 → H1, rest -111.25; 100 - 48.67 → H7.
  const photo = image(5, [black, white, grey(100), grey(100), grey(100)]);
  expect(codes(convertPixels(photo, [black, white], 2, true).cells)).toBe('H7 H1 H7 H1 H7');
  expect(codes(convertPixels(photo, [black, white], 2, false).cells)).toBe('H7 H1 H7 H7 H7');
});

test('each channel hands its own error to the right neighbours in the right shares', () => {
  const color = (code: string) => {
    const [r, g, b] = Array.from(code, (digit) => 17 * Number.parseInt(digit, 16));
    return { code, r, g, b };
  };
  const colors = '000 f00 0f0 00f ff0 f0f 0ff fff'.split(' ').map(color);
  // Each digit becomes 0 or f by itself. Worked out apart from the code, and chosen so that a
  // sixteenth more or less in any share changes a cell.
  const photo = 'a80 2e0 604 fc6 80c 46a 0ac 8ac f86 f06 ae6 c28'.split(' ').map(color);
  const cells = 'ff0 0f0 000 fff 00f f0f 0ff f0f ff0 f00 0f0 f00';
  expect(codes(convertPixels(image(4, photo), colors, 8, true).cells)).toBe(cells);
});

test('colours that a series lacks do not smear the picture away', () => {
  // A dark upper half leaves no macaron colour near; the light lower half must stay as it is.
  const macaron = filterColorSeries('macaron');
  const light = macaron[0];
  const photo = image(20, [...Array(400).fill(black), ...Array(400).fill(light)]);
  const { cells } = convertPixels(photo, macaron, 40, true);
  const lower = cells.slice(500);
  expect(lower.filter((color) => color === light).length).toBeGreaterThan(lower.length * 0.9);
});
