import { create } from 'zustand';
import { showGlobalOverlay } from '../app/toast';
import type { BeadCanvas } from './canvas';

export const mirrorModes = {
  none: { label: '关闭', toast: '已关闭对称' },
  horizontal: { label: '左右', toast: '已开启左右对称' },
  vertical: { label: '上下', toast: '已开启上下对称' },
  quad: { label: '四象限', toast: '已开启四象限' },
} as const;

export type MirrorMode = keyof typeof mirrorModes;

/** The drawing aids. They are not stored: every start begins with these. */
interface EditorSettings {
  readonly mirrorMode: MirrorMode;
  readonly randomColor: boolean;
  readonly gridLines: boolean;
  readonly centerAxis: boolean;
}

export const useEditorSettings = create<EditorSettings>(() => ({
  mirrorMode: 'none',
  randomColor: false,
  gridLines: true,
  centerAxis: false,
}));

function change(settings: Partial<EditorSettings>, toast: string): void {
  useEditorSettings.setState(settings);
  showGlobalOverlay(toast);
}

const onOrOff = (on: boolean) => (on ? '已开启' : '已关闭');

export const setMirrorMode = (mirrorMode: MirrorMode) =>
  change({ mirrorMode }, mirrorModes[mirrorMode].toast);

export function toggleRandomColor(): void {
  const randomColor = !useEditorSettings.getState().randomColor;
  change({ randomColor }, `随机颜色${onOrOff(randomColor)}`);
}

export const setGridLines = (gridLines: boolean) =>
  change({ gridLines }, `网格线${onOrOff(gridLines)}`);

export const setCenterAxis = (centerAxis: boolean) =>
  change({ centerAxis }, `中心轴${onOrOff(centerAxis)}`);

/** The cells that are painted together with one, itself among them, by their place in `cells`. */
export function mirrorCells(mode: MirrorMode, canvas: BeadCanvas, x: number, y: number): number[] {
  const { width, height } = canvas;
  const columns = mode === 'horizontal' || mode === 'quad' ? [x, width - 1 - x] : [x];
  const rows = mode === 'vertical' || mode === 'quad' ? [y, height - 1 - y] : [y];
  return rows.flatMap((row) => columns.map((column) => row * width + column));
}
