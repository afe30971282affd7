import { askWorker } from '../platform/worker';
import type { BeadCanvas } from './canvas';

export interface Print {
  readonly canvas: BeadCanvas;
  readonly showCodes: boolean;
  readonly showGridLines: boolean;
}

/** Draws the canvas as a picture to print: cells in their colours, and lines and codes on demand. */
export async function renderPatternPng(
  canvas: BeadCanvas,
  showCodes: boolean,
  showGridLines: boolean,
): Promise<Blob> {
  const painter = new Worker(new URL('./export.worker.ts', import.meta.url), { type: 'module' });
  try {
    return await askWorker<Print, Blob>(painter, { canvas, showCodes, showGridLines });
  } finally {
    painter.terminate();
  }
}
