import type { IconName } from '../components/Icon';

/** The look of the whole-canvas operations, in the editor's toolbox and on the toolbox page. */
export const toolOptions = {
  compress: {
    icon: 'compress',
    title: '压缩色彩',
    subtitle: '减少颜色数量，更简约',
    tint: 'var(--pink)',
  },
  brighten: {
    icon: 'wb_sunny',
    title: '变得更亮',
    subtitle: '调整画布明暗',
    tint: 'var(--yellow)',
  },
  swap: {
    icon: 'swap_horiz',
    title: '魔法换色',
    subtitle: '随机替换一种颜色',
    tint: 'var(--blue)',
  },
  resize: {
    icon: 'aspect_ratio',
    title: '改变大小',
    subtitle: '调整画布尺寸',
    tint: 'var(--green)',
  },
  clear: {
    icon: 'delete_outline',
    title: '清空画布',
    subtitle: '重新开始创作',
    tint: 'color-mix(in srgb, var(--pink) 70%, transparent)',
  },
} satisfies Record<string, { icon: IconName; title: string; subtitle: string; tint: string }>;
