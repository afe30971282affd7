/*
 * Answers each request with an image of the pattern, its long side 2000 pixels. Each cell is
 * filled before its code is written, and the grid lines come last, over both.
 */
import { answerWith } from '../platform/worker';
import { isEmpty } from './canvas';
import type { Print } from './export';

const LONG_SIDE = 2000;
const SMALLEST_CELL_WITH_CODE = 20;

/** It runs in a worker because it would hold up a slow phone's page for most of a second. */
answerWith(async (print: Print) => {
  try {
    // Without await, a failure of convertToBlob would slip past the catch.
    return await draw(print);
  } catch {
    throw new Error('图片生成失败，请关掉其他应用再试');
  }
});

function draw({ canvas, showCodes, showGridLines }: Print): Promise<Blob> {
  const { width, height, cells } = canvas;
  const longSide = Math.max(width, height);
  // Cells begin and end on whole pixels, so that no seam shows between two of them.
  const edge = (cell: number) => Math.ceil((cell * LONG_SIDE) / longSide);
  // With 30 by 20 cells this is 2000 by 1334 pixels, and the first columns begin at 0, 67 and 134.
  const picture = new OffscreenCanvas(edge(width), edge(height));
  const context = picture.getContext('2d', { alpha: false });
  if (!context) throw new Error('No memory');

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
    // A cell has 20 pixels when the long side has 100 cells; beyond that, codes are left out.
    if (showCodes && cellSize >= SMALLEST_CELL_WITH_CODE && !isEmpty(color)) {
      context.fillStyle = (299 * r + 587 * g + 114 * b) / 1000 > 150 ? 'black' : 'white';
      context.fillText(code, (left + right) / 2, (top + bottom) / 2);
    }
  }

  if (showGridLines) {
    context.fillStyle = 'black';
    for (let x = 0; x <= width; x++) {
      // The last line would fall just outside the picture, so it is moved onto the last pixel.
      context.fillRect(Math.min(edge(x), picture.width - 1), 0, 1, picture.height);
    }
    for (let y = 0; y <= height; y++) {
      context.fillRect(0, Math.min(edge(y), picture.height - 1), picture.width, 1);
    }
  }

  return picture.convertToBlob();
}
