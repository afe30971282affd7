import type { PaletteColor } from '../palette/catalogue';

/** The picture being edited: one colour a cell, row by row from the top left. */
export interface BeadCanvas {
  readonly width: number;
  readonly height: number;
  readonly cells: PaletteColor[];
}
