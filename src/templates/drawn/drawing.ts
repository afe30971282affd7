import { addOutline, type Grid, makeEmptyGrid } from './kit';

export interface Drawing {
  readonly id: string;
  readonly name: string;
  /** 40 × 40 cells where it doesn't say otherwise. */
  readonly width?: number;
  readonly height?: number;
  readonly isNew?: boolean;
  readonly isHot?: boolean;
  /** Paints the picture anew on each call. */
  readonly draw: () => Grid;
}

/** A drawing on the usual 40 × 40 cells, with the dark line around everything painted. */
export const outlined = (paint: (grid: Grid) => void) => () => {
  const grid = makeEmptyGrid(40, 40);
  paint(grid);
  addOutline(grid);
  return grid;
};
