import { colorByCode, emptyColor, type PaletteColor, palette } from '../palette/catalogue';
import { nearestPaletteColor } from '../palette/matching';
import { type BeadCanvas, countColors, isEmpty } from './canvas';

export const pickRandom = <T>(items: readonly T[]): T =>
  items[Math.floor(Math.random() * items.length)];

/** Gives every cell of one colour another colour of the catalogue, both left to chance. */
export function magicColorSwap(canvas: BeadCanvas) {
  const counts = [...countColors(canvas)];
  if (counts.length === 0) return undefined;
  const [code, count] = pickRandom(counts);
  const color = pickRandom(palette);
  return {
    canvas: recolor(canvas, (old) => (old.code === code ? color : old)),
    description: `${code} → ${color.code}（${count} 格）`,
  };
}

export function adjustBrightness(canvas: BeadCanvas, factor: number): BeadCanvas {
  const scale = (channel: number) => Math.min(255, Math.round(channel * factor));
  return recolor(canvas, ({ r, g, b }) =>
    nearestPaletteColor(scale(r), scale(g), scale(b), palette),
  );
}

/** Keeps the most used colours, and gives the others the nearest of them. */
export function compressColors(canvas: BeadCanvas, colorCount: number): BeadCanvas {
  const counts = [...countColors(canvas)].sort((one, other) => other[1] - one[1]);
  const kept = counts.slice(0, colorCount).map(([code]) => colorByCode(code));
  return recolor(canvas, (old) => nearestPaletteColor(old.r, old.g, old.b, kept));
}

/** The same picture in other colours, looked up once for each. Empty cells stay empty. */
function recolor(canvas: BeadCanvas, change: (old: PaletteColor) => PaletteColor): BeadCanvas {
  const colors = new Map<string, PaletteColor>();
  const cells = canvas.cells.map((old) => {
    const color = colors.get(old.code) ?? (isEmpty(old) ? emptyColor : change(old));
    colors.set(old.code, color);
    return color;
  });
  return { ...canvas, cells };
}
