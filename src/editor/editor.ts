import { create } from 'zustand';
import { showGlobalOverlay } from '../app/toast';
import { type ColorSeries, emptyColor, type PaletteColor, palette } from '../palette/catalogue';
import { type BeadCanvas, emptyCanvas } from './canvas';
import type { Stroke } from './fingers';
import { pickRandom } from './operations';
import { mirrorCells, useEditorSettings } from './settings';

/** The picture on the other side of a step: its size, and the cells that differ, by their place. */
interface Step {
  readonly width: number;
  readonly height: number;
  readonly cells: Map<number, PaletteColor>;
}

export interface Editor {
  readonly canvas: BeadCanvas;
  /** The picture as it was when it was last saved in this run. */
  readonly savedCanvas?: BeadCanvas;
  /** A stroke is under way. */
  readonly drawing: boolean;
  readonly undoStack: readonly Step[];
  readonly redoStack: readonly Step[];
  readonly selectedColor: PaletteColor;
  readonly eraserMode: boolean;
  /** Empty while the picture has no name. */
  readonly workName: string;
  readonly series: ColorSeries;
}

export const useEditor = create<Editor>(() => ({
  canvas: emptyCanvas(10, 10),
  drawing: false,
  undoStack: [],
  redoStack: [],
  selectedColor: palette[0],
  eraserMode: false,
  workName: '',
  series: 'all',
}));

const { getState, setState } = useEditor;

export const undo = () => exchangeLastStep('undoStack', 'redoStack');
export const redo = () => exchangeLastStep('redoStack', 'undoStack');

type Stack = 'undoStack' | 'redoStack';

function exchangeLastStep(from: Stack, to: Stack): void {
  const { canvas, [from]: source, [to]: target } = getState();
  const step = source.at(-1);
  if (!step) return;
  const { width, height } = step;
  const cells = canvas.cells.slice(0, width * height);
  for (const [index, color] of step.cells) cells[index] = color;
  const next = { width, height, cells };
  const back = stepTo(canvas, next);
  setState({ canvas: next, [from]: source.slice(0, -1), [to]: [...target, back] });
}

/** The step that leads to a picture from another. Between two sizes, it holds every cell. */
function stepTo({ width, height, cells }: BeadCanvas, from: BeadCanvas): Step {
  const sameSize = width === from.width && height === from.height;
  const step: Step = { width, height, cells: new Map() };
  cells.forEach((color, index) => {
    if (!sameSize || color.code !== from.cells[index].code) step.cells.set(index, color);
  });
  return step;
}

/**
 * Begins a stroke. Everything on the way from one cell to the next is painted, so that a quick
 * stroke has no gaps, and the way may lie outside the canvas. A stroke is one step to undo.
 */
export function startStroke(): Stroke {
  let before = getState();
  let step: Step['cells'] = new Map();
  let last: Point | undefined;

  const drawTo = (x: number, y: number) => {
    const { canvas, undoStack, eraserMode, selectedColor } = getState();
    const { mirrorMode, randomColor } = useEditorSettings.getState();
    const way = last ? wayTo(last, { x, y }) : [{ x, y }];
    last = { x, y };
    const inside = way.filter(
      (cell) => cell.x >= 0 && cell.y >= 0 && cell.x < canvas.width && cell.y < canvas.height,
    );
    if (inside.length === 0) return;

    // The step is gone when something was undone or loaded while the finger was down.
    const begun = undoStack.at(-1)?.cells === step;
    if (!begun) {
      before = getState();
      step = new Map();
    }
    const cells = canvas.cells.slice();
    for (const cell of inside) {
      const pen = randomColor ? pickRandom(palette) : selectedColor;
      for (const index of mirrorCells(mirrorMode, canvas, cell.x, cell.y)) {
        if (!step.has(index)) step.set(index, cells[index]);
        cells[index] = eraserMode ? emptyColor : pen;
      }
    }
    setState({
      canvas: { ...canvas, cells },
      drawing: true,
      ...(!begun && { undoStack: [...undoStack, { ...canvas, cells: step }], redoStack: [] }),
    });
  };

  const takeBack = () => {
    const { canvas, undoStack, redoStack } = before;
    if (getState().undoStack.at(-1)?.cells === step) setState({ canvas, undoStack, redoStack });
  };
  const end = () => setState({ drawing: false });
  return { drawTo, hasPainted: () => step.size > 0, end, takeBack };
}

interface Point {
  readonly x: number;
  readonly y: number;
}

/** The cells on the straight line between two cells, without the first. */
function wayTo(from: Point, to: Point): Point[] {
  const steps = Math.max(Math.abs(to.x - from.x), Math.abs(to.y - from.y));
  return Array.from({ length: steps }, (_, index) => ({
    x: Math.round(from.x + ((to.x - from.x) * (index + 1)) / steps),
    y: Math.round(from.y + ((to.y - from.y) * (index + 1)) / steps),
  }));
}

/** What a whole-canvas operation has made of the picture, and what is said of it. */
export interface Change {
  readonly canvas: BeadCanvas;
  readonly toast: string;
  readonly workName?: string;
}

/**
 * Takes over a change: as one step to undo, if it has changed anything, or throwing away what could
 * be undone before.
 */
export function applyChange({ canvas, toast, ...named }: Change, undoable: boolean): void {
  const { canvas: old, undoStack } = getState();
  const step = stepTo(old, canvas);
  const changed = step.cells.size > 0;
  setState({
    // The same picture stays the one that was saved.
    ...(changed && { canvas }),
    ...((changed || !undoable) && {
      undoStack: undoable ? [...undoStack, step] : [],
      redoStack: [],
    }),
    ...named,
  });
  showGlobalOverlay(toast);
}
