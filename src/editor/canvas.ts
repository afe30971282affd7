import { emptyColor, type PaletteColor, palette } from '../palette/catalogue';
import { nearestPaletteColor } from '../palette/matching';

/** A picture: one colour a cell, row by row from the top left. Every change makes a new one. */
export interface BeadCanvas {
  readonly width: number;
  readonly height: number;
  readonly cells: readonly PaletteColor[];
}

export function emptyCanvas(width: number, height: number): BeadCanvas {
  return { width, height, cells: new Array(width * height).fill(emptyColor) };
}

export const isEmpty = ({ code }: PaletteColor): boolean => code === emptyColor.code;

export function cellAt(canvas: BeadCanvas, x: number, y: number): PaletteColor {
  return canvas.cells[y * canvas.width + x];
}

/** What the editor needs of a template. */
export interface TemplatePicture {
  readonly name: string;
  readonly width: number;
  readonly height: number;
  /** Rows from the top, colours as 0xAARRGGBB. */
  readonly pixels: readonly (readonly number[])[];
}

/** Lays a template with beads of the catalogue. Where its alpha is 0 there is none. */
export function canvasFromTemplate(template: TemplatePicture): BeadCanvas {
  const { width, height, pixels } = template;
  const cells = Array.from({ length: width * height }, (_, index) => {
    const pixel = pixels[Math.floor(index / width)]?.[index % width] ?? 0;
    if (pixel >>> 24 === 0) return emptyColor;
    return nearestPaletteColor((pixel >> 16) & 255, (pixel >> 8) & 255, pixel & 255, palette);
  });
  return { width, height, cells };
}

/** How many cells each colour code has, in the order in which the codes are met. */
export function countColors(canvas: BeadCanvas): Map<string, number> {
  const counts = new Map<string, number>();
  for (const color of canvas.cells) {
    if (!isEmpty(color)) counts.set(color.code, (counts.get(color.code) ?? 0) + 1);
  }
  return counts;
}

export const hasBeads = (canvas: BeadCanvas): boolean => !canvas.cells.every(isEmpty);
