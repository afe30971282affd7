import { emptyColor, type PaletteColor, palette } from '../palette/catalogue';
import { nearestPaletteColor } from '../palette/matching';

/** The picture being edited: one colour a cell, row by row from the top left. */
export interface BeadCanvas {
  readonly width: number;
  readonly height: number;
  readonly cells: PaletteColor[];
}

export function emptyCanvas(width: number, height: number): BeadCanvas {
  return { width, height, cells: new Array(width * height).fill(emptyColor) };
}

export function copyCellGrid(canvas: BeadCanvas): BeadCanvas {
  return { ...canvas, cells: canvas.cells.slice() };
}

export function cellAt(canvas: BeadCanvas, x: number, y: number): PaletteColor {
  return canvas.cells[y * canvas.width + x];
}

export function isEmpty(color: PaletteColor): boolean {
  return color.code === emptyColor.code;
}

/** Lays a picture of 0xAARRGGBB rows with beads. Where its alpha is 0 there is no bead. */
export function canvasFromTemplate(template: {
  readonly width: number;
  readonly height: number;
  readonly pixels: readonly (readonly number[])[];
}): BeadCanvas {
  const canvas = emptyCanvas(template.width, template.height);
  for (let y = 0; y < canvas.height; y++) {
    for (let x = 0; x < canvas.width; x++) {
      const pixel = template.pixels[y]?.[x] ?? 0;
      if (pixel >>> 24 === 0) continue;
      canvas.cells[y * canvas.width + x] = nearestPaletteColor(
        (pixel >> 16) & 255,
        (pixel >> 8) & 255,
        pixel & 255,
        palette,
      );
    }
  }
  return canvas;
}

/** How many cells each colour code has, in the order in which the codes are met. */
export function countColors(canvas: BeadCanvas): Map<string, number> {
  const counts = new Map<string, number>();
  for (const color of canvas.cells) {
    if (!isEmpty(color)) counts.set(color.code, (counts.get(color.code) ?? 0) + 1);
  }
  return counts;
}
