import { colorByCode, emptyColor, type PaletteColor, palette } from '../palette/catalogue';
import { searchAll } from '../palette/matching';
import {
  type BeadCanvas,
  canvasFromTemplate,
  countColors,
  emptyCanvas,
  type TemplatePicture,
} from './canvas';

/** Something done to the whole picture. A new one is a new row of `operations`. */
export interface Operation {
  /** Otherwise it also throws away what could be undone before. */
  readonly undoable: boolean;
  /** Asked before the operation takes beads away for good. */
  readonly question?: string;
  perform(canvas: BeadCanvas): { canvas: BeadCanvas; toast: string; workName?: string };
}

export const operations = {
  magicSwap: (): Operation => ({
    undoable: true,
    perform: (canvas) => {
      const swap = magicColorSwap(canvas);
      return swap
        ? { canvas: swap.canvas, toast: `换色完成：${swap.description}` }
        : { canvas, toast: '画布上还没有颜色呢～' };
    },
  }),
  brighten: (factor: number): Operation => ({
    undoable: true,
    perform: (canvas) => {
      const percent = Math.round(Math.abs(factor - 1) * 100);
      const change = `${factor < 1 ? '变暗了' : '变亮了'} ${percent}%`;
      return {
        canvas: adjustBrightness(canvas, factor),
        toast: `${percent ? change : '亮度不变'}～`,
      };
    },
  }),
  compress: (colorCount: number): Operation => ({
    undoable: true,
    perform: (canvas) => ({
      canvas: compressColors(canvas, colorCount),
      toast: `已压缩为 ${colorCount} 色～更简约啦`,
    }),
  }),
  clear: (): Operation => ({
    undoable: false,
    perform: ({ width, height }) => ({
      canvas: emptyCanvas(width, height),
      toast: '清空啦～重新画一幅吧',
    }),
  }),
  resize: (width: number, height: number): Operation => ({
    undoable: false,
    question: '改变大小会清空当前画布哦～',
    perform: () => ({
      canvas: emptyCanvas(width, height),
      toast: `画布变成 ${width}x${height} 啦～`,
    }),
  }),
  loadTemplate: (template: TemplatePicture): Operation => ({
    undoable: false,
    question: '当前画布有未保存的内容，使用模板会覆盖哦～',
    perform: () => ({
      canvas: canvasFromTemplate(template),
      toast: `已加载「${template.name}」 ${template.width}×${template.height}`,
      workName: template.name,
    }),
  }),
  takePhoto: (photo: BeadCanvas): Operation => ({
    undoable: false,
    question: '当前画布有未保存的内容，使用照片会覆盖哦～',
    perform: () => ({
      canvas: photo,
      toast: `转好啦～ ${photo.width}x${photo.height}，${countColors(photo).size}种颜色`,
    }),
  }),
};

export const pickRandom = <T>(items: readonly T[]): T =>
  items[Math.floor(Math.random() * items.length)];

/** Gives every cell of one colour another colour of the catalogue, both left to chance. */
function magicColorSwap(canvas: BeadCanvas) {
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
  return recolor(canvas, ({ r, g, b }) => searchAll(scale(r), scale(g), scale(b), palette));
}

/** Keeps the most used colours, and gives the others the nearest of them. */
export function compressColors(canvas: BeadCanvas, colorCount: number): BeadCanvas {
  const counts = [...countColors(canvas)].sort((one, other) => other[1] - one[1]);
  const kept = counts.slice(0, colorCount).map(([code]) => colorByCode(code));
  return recolor(canvas, (old) => searchAll(old.r, old.g, old.b, kept));
}

/** The same picture in other colours, looked up once for each. Empty cells stay empty. */
function recolor(canvas: BeadCanvas, change: (old: PaletteColor) => PaletteColor): BeadCanvas {
  const colors = new Map([[emptyColor, emptyColor]]);
  const cells = canvas.cells.map((old) => {
    const color = colors.get(old) ?? change(old);
    colors.set(old, color);
    return color;
  });
  return { ...canvas, cells };
}
