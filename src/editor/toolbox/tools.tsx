import { showConfirmDialog } from '../../app/ConfirmDialog';
import type { IconName } from '../../components/Icon';
import { type BeadCanvas, emptyCanvas } from '../canvas';
import { applyChange, type Change, useEditor } from '../editor';
import { adjustBrightness, compressColors, magicColorSwap } from '../operations';
import { type Question, replacePicture } from '../replacePicture';
import { chooseBrightness } from './BrightnessSheet';
import { chooseCanvasSize } from './CanvasSizeSheet';
import { chooseCompression } from './CompressionLevelPicker';

/** The cards of the toolbox that hold tools. */
export const toolSections = {
  play: { icon: 'auto_awesome', title: '创意玩法', hint: '一键变出新花样～' },
  canvas: { icon: 'settings', title: '画布设置', hint: undefined },
} as const;

interface ToolRow<Answer> {
  readonly section: keyof typeof toolSections;
  readonly icon: IconName;
  readonly title: string;
  readonly subtitle: string;
  /** Red, green and blue, as `rgb()` wants them. */
  readonly tint: string;
  /** What the editor's own toolbox says in place of the subtitle. */
  readonly subtitleInEditor?: (canvas: BeadCanvas) => string;
  /** How the toolbox page leads to the tool, where it isn't in the usual words. */
  readonly wayThere?: string;
  /** Asks what the tool needs to know, or whether to go on. Without an answer nothing happens. */
  readonly ask: () => Promise<Answer | undefined>;
  /** Otherwise the tool also throws away what could be undone before. */
  readonly undoable: boolean;
  /** Asked, when there are beads, of a tool that takes them all away. */
  readonly question?: Question;
  /** What the tool makes of the picture, and what the toast says. */
  readonly perform: (canvas: BeadCanvas, answer: Answer) => Change;
}

/** A row, and what is the same for all: `prepare` asks, and yields how to run the tool then. */
const tool = <Answer,>(row: ToolRow<Answer>) => ({
  ...row,
  async prepare(): Promise<(() => void) | undefined> {
    const answer = await row.ask();
    if (answer === undefined) return undefined;
    return () => {
      const change = row.perform(useEditor.getState().canvas, answer);
      if (row.question) replacePicture(change, row.question);
      else applyChange(change, row.undoable);
    };
  },
});

const atOnce = async () => true;

/** Everything that is done to the whole canvas. Both toolboxes are drawn from this table. */
export const tools = {
  compress: tool({
    section: 'play',
    icon: 'compress',
    title: '压缩色彩',
    subtitle: '减少颜色数量，更简约',
    tint: 'var(--pink-rgb)',
    ask: chooseCompression,
    undoable: true,
    perform: (canvas, colorCount: number) => ({
      canvas: compressColors(canvas, colorCount),
      toast: `已压缩为 ${colorCount} 色～更简约啦`,
    }),
  }),
  brighten: tool({
    section: 'play',
    icon: 'wb_sunny',
    title: '变得更亮',
    subtitle: '让整体色调更明亮',
    subtitleInEditor: () => '调整画布明暗',
    tint: 'var(--yellow-rgb)',
    ask: chooseBrightness,
    undoable: true,
    perform: (canvas, factor: number) => {
      const percent = Math.round(Math.abs(factor - 1) * 100);
      const change = `${factor < 1 ? '变暗了' : '变亮了'} ${percent}%`;
      return {
        canvas: adjustBrightness(canvas, factor),
        toast: `${percent ? change : '亮度不变'}～`,
      };
    },
  }),
  magicSwap: tool({
    section: 'play',
    icon: 'swap_horiz',
    title: '魔法换色',
    subtitle: '随机替换一种颜色',
    tint: 'var(--blue-rgb)',
    ask: atOnce,
    undoable: true,
    perform: (canvas) => {
      const swap = magicColorSwap(canvas);
      return swap
        ? { canvas: swap.canvas, toast: `换色完成：${swap.description}` }
        : { canvas, toast: '画布上还没有颜色呢～' };
    },
  }),
  resize: tool({
    section: 'canvas',
    icon: 'aspect_ratio',
    title: '改变大小',
    subtitle: '调整画布尺寸',
    subtitleInEditor: ({ width, height }) => `当前 ${width}x${height}`,
    tint: 'var(--green-rgb)',
    wayThere: '请在创作页面调整画布大小哦～',
    ask: () => chooseCanvasSize(useEditor.getState().canvas),
    undoable: false,
    question: { title: '真的要改变大小吗？', text: '改变大小会清空当前画布哦～' },
    perform: (_, { width, height }: Pick<BeadCanvas, 'width' | 'height'>) => ({
      canvas: emptyCanvas(width, height),
      toast: `画布变成 ${width}x${height} 啦～`,
    }),
  }),
  clear: tool({
    section: 'canvas',
    icon: 'delete_outline',
    title: '清空画布',
    subtitle: '重新开始创作',
    tint: '255 204 228',
    wayThere: '请在创作页面清空画布哦～',
    ask: async () => {
      const sure = await showConfirmDialog({
        title: '真的要清空吗？',
        message: '这一步不能撤回哦～',
        icon: 'delete_outline',
        confirmLabel: '清空吧',
      });
      return sure || undefined;
    },
    undoable: false,
    perform: ({ width, height }) => ({
      canvas: emptyCanvas(width, height),
      toast: '清空啦～重新画一幅吧',
    }),
  }),
};

export type Tool = (typeof tools)[keyof typeof tools];
