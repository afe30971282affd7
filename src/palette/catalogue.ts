import colors from '../../assets/colors.json';

/** One colour of the bead catalogue. Colours are compared by their code. */
export interface PaletteColor {
  readonly code: string;
  readonly r: number;
  readonly g: number;
  readonly b: number;
}

/** What a cell without a bead holds. It is no colour of the catalogue. */
export const emptyColor: PaletteColor = { code: 'empty', r: 255, g: 255, b: 255 };

/** The whole catalogue, in its own order: the earlier colour wins where two are equally near. */
export const palette: readonly PaletteColor[] = colors;

/** The colour series by which the catalogue is narrowed, in the order they are offered. */
export const seriesLabels = {
  all: '全部',
  basic: '基础36色',
  warm: '黄色系',
  green: '绿色系',
  blue: '蓝色系',
  purple: '紫色系',
  pink: '粉色系',
  red: '红色系',
  earth: '大地色',
  neutral: '灰白黑',
  macaron: '马卡龙',
} as const;

export type ColorSeries = keyof typeof seriesLabels;

const seriesPrefixes = {
  warm: 'A',
  green: 'B',
  blue: 'C',
  purple: 'D',
  pink: 'E',
  red: 'F',
  earth: 'GM',
  neutral: 'H',
};

const basicColorCodes = new Set(
  (
    'H1 H7 H5 H3 H4 H11 A4 A5 A6 A10 A26 B2 B4 B8 B12 B17 C4 C5 ' +
    'C8 C9 C15 D3 D5 D7 D14 E4 E6 E7 F2 F4 F5 F8 G1 G3 G7 G8'
  ).split(' '),
);

/** Pale but not grey. */
export function isMacaronColor({ r, g, b }: PaletteColor): boolean {
  const max = Math.max(r, g, b);
  const saturation = max && (max - Math.min(r, g, b)) / max;
  return r + g + b > 3 * 170 && saturation > 0.05 && saturation < 0.35;
}

/** The colours of a series, in catalogue order. */
export function filterColorSeries(series: ColorSeries): readonly PaletteColor[] {
  if (series === 'all') return palette;
  if (series === 'basic') return palette.filter(({ code }) => basicColorCodes.has(code));
  if (series === 'macaron') return palette.filter(isMacaronColor);
  return palette.filter(({ code }) => seriesPrefixes[series].includes(code[0]));
}

const byCode = new Map([emptyColor, ...palette].map((color) => [color.code, color]));

/** The colour of a stored code. One that the catalogue lacks gets a colour made from its text. */
export function colorByCode(code: string): PaletteColor {
  const known = byCode.get(code);
  if (known) return known;
  let hash = 0;
  for (const char of code) hash = Math.imul(hash ^ char.codePointAt(0)!, 0x9e3779b1);
  return { code, r: (hash >> 16) & 255, g: (hash >> 8) & 255, b: hash & 255 };
}

/** The colour as 0xAARRGGBB, see-through where there is no bead. */
export function packColor({ code, r, g, b }: PaletteColor): number {
  return code === emptyColor.code ? 0 : (0xff000000 | (r << 16) | (g << 8) | b) >>> 0;
}
