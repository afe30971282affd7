import { askWorker } from '../platform/worker';
import type { BeadCanvas } from './canvas';

export interface Print {
  readonly canvas: BeadCanvas;
  readonly showCodes: boolean;
  readonly showGridLines: boolean;
}

const startPainter = () =>
  new Worker(new URL('./export.worker.ts', import.meta.url), { type: 'module' });

let ready: Worker | undefined;

/** Starts what draws the next picture. That takes a moment, in which people still choose. */
export function prepareToRender(): void {
  ready ??= startPainter();
  // Another one is started then, and tells why it can't be.
  ready.onerror = () => {
    ready = undefined;
  };
}

/** Draws the canvas as a picture to print: cells in their colours, and lines and codes on demand. */
export async function renderPatternPng(
  canvas: BeadCanvas,
  showCodes: boolean,
  showGridLines: boolean,
): Promise<Blob> {
  const painter = ready ?? startPainter();
  ready = undefined;
  try {
    return await askWorker<Print, Blob>(painter, { canvas, showCodes, showGridLines });
  } finally {
    painter.terminate();
  }
}
