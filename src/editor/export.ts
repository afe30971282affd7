import { type BeadCanvas, isEmpty } from './canvas';

const LONG_SIDE = 2000;
const SMALLEST_CELL_WITH_CODE = 20;

/** Draws the canvas as a picture to print: cells in their colours, and lines and codes on demand. */
export async function renderPatternPng(
  canvas: BeadCanvas,
  showCodes: boolean,
  showGridLines: boolean,
): Promise<Blob> {
  const { width, height, cells } = canvas;
  const longSide = Math.max(width, height);
  // Cells begin and end on whole pixels, so that no seam shows between two of them.
  const edge = (cell: number) => Math.ceil((cell * LONG_SIDE) / longSide);
  const picture = document.createElement('canvas');
  picture.width = edge(width);
  picture.height = edge(height);
  const context = picture.getContext('2d', { alpha: false });
  if (!context) throw new Error('内存不够，图片生成失败');

  const cellSize = LONG_SIDE / longSide;
  context.font = `${Math.min(24, Math.max(8, cellSize * 0.28))}px sans-serif`;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  for (const [i, color] of cells.entries()) {
    const { code, r, g, b } = color;
    const left = edge(i % width);
    const right = edge((i % width) + 1);
    const top = edge(Math.floor(i / width));
    const bottom = edge(Math.floor(i / width) + 1);
    context.fillStyle = `rgb(${r} ${g} ${b})`;
    context.fillRect(left, top, right - left, bottom - top);
    if (showCodes && cellSize >= SMALLEST_CELL_WITH_CODE && !isEmpty(color)) {
      context.fillStyle = (299 * r + 587 * g + 114 * b) / 1000 > 150 ? 'black' : 'white';
      context.fillText(code, (left + right) / 2, (top + bottom) / 2);
    }
  }

  if (showGridLines) {
    context.fillStyle = 'black';
    for (let x = 0; x <= width; x++) {
      context.fillRect(Math.min(edge(x), picture.width - 1), 0, 1, picture.height);
    }
    for (let y = 0; y <= height; y++) {
      context.fillRect(0, Math.min(edge(y), picture.height - 1), picture.width, 1);
    }
  }

  return new Promise((resolve, reject) => {
    picture.toBlob(
      (blob) => (blob ? resolve(blob) : reject(new Error('图片生成失败'))),
      'image/png',
    );
  });
}
