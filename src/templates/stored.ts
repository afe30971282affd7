import { packColor, palette } from '../palette/catalogue';
import { createTemplate, type PixelTemplate } from './template';

const pictures = import.meta.glob<string>('./pictures/*/*.txt', {
  query: '?raw',
  import: 'default',
  eager: true,
});

/** A bead is written as its series letter and its number: a to z for 1 to 26, then 0 to 9. */
const shades = 'abcdefghijklmnopqrstuvwxyz0123456789';
const beadAt = (text: string, at: number) => text.charCodeAt(at) * 128 + text.charCodeAt(at + 1);
const colorOf = new Array<number>(128 * 128);
colorOf[beadAt('..', 0)] = 0;
for (const color of palette) {
  const bead = color.code.charAt(0) + shades.charAt(Number(color.code.slice(1)) - 1);
  colorOf[beadAt(bead, 0)] = packColor(color);
}

/** 40 lines of 40 beads. Plain loops: a fast scroll reads several pictures a frame. */
function readPicture(text: string): number[][] {
  const rows: number[][] = [];
  for (let line = 0; line < text.length; line += 81) {
    const row: number[] = [];
    for (let at = line; at < line + 80; at += 2) row.push(colorOf[beadAt(text, at)]);
    rows.push(row);
  }
  return rows;
}

type Category = PixelTemplate['category'];

/** The template of a picture in the folder of its category, with the name to show. */
export const storedTemplate = (category: Category, file: string, name: string): PixelTemplate =>
  createTemplate({ id: `${category}2_${file}`, name, category }, () =>
    readPicture(pictures[`./pictures/${category}/${file}.txt`]),
  );

/** The builder of a whole series. */
export const storedSeries = (category: Category, names: Record<string, string>) => () =>
  Object.entries(names).map(([file, name]) => storedTemplate(category, file, name));
