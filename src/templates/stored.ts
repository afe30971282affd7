import { palette } from '../palette/catalogue';
import type { PixelTemplate } from './template';

const pictures = import.meta.glob<string>('./pictures/*/*.txt', {
  query: '?raw',
  import: 'default',
  eager: true,
});

/** A bead is written as its series letter and its number: a to z for 1 to 26, then 0 to 9. */
const shades = 'abcdefghijklmnopqrstuvwxyz0123456789';
const colorOf = new Map([['..', 0]]);
for (const { code, r, g, b } of palette) {
  const bead = code.charAt(0) + shades.charAt(Number(code.slice(1)) - 1);
  colorOf.set(bead, 0xff000000 + r * 0x10000 + g * 0x100 + b);
}

function readPicture(text: string): number[][] {
  return text
    .trimEnd()
    .split('\n')
    .map((row) => row.match(/../g)!.map((bead) => colorOf.get(bead)!));
}

/**
 * The builder of a series whose pictures are the files of its folder, given the name to show for
 * each. A picture is read when someone first looks at it: reading all takes longer than a frame.
 */
export function storedSeries(category: PixelTemplate['category'], names: Record<string, string>) {
  return (): PixelTemplate[] =>
    Object.entries(names).map(([file, name]) => {
      let pixels: number[][] | undefined;
      return {
        id: `${category}2_${file}`,
        name,
        category,
        width: 40,
        height: 40,
        get pixels() {
          pixels ??= readPicture(pictures[`./pictures/${category}/${file}.txt`]);
          return pixels;
        },
        isNew: false,
        isHot: false,
        tags: [],
      };
    });
}
