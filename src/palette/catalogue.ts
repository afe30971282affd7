import colors from '../../assets/colors.json';

/** One colour of the bead catalogue. Colours are compared by their code. */
export interface PaletteColor {
  readonly code: string;
  readonly r: number;
  readonly g: number;
  readonly b: number;
}

/** What a cell without a bead holds. It is no colour of the catalogue. */
export const emptyColor: PaletteColor = { code: 'empty', r: 255, g: 255, b: 255 };

/** The whole catalogue, in its own order: the earlier colour wins where two are equally near. */
export const palette: readonly PaletteColor[] = colors;
