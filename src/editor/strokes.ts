/** A stroke on the canvas, led from cell to cell. */
export interface Stroke {
  drawTo(x: number, y: number): void;
  takeBack(): void;
  /** The last call, also after it was taken back. */
  end(): void;
}

/** How long the first finger waits for a second one before it paints. */
const PATIENCE_MS = 60;
/** When a second finger comes within this time, or the browser takes over, nobody meant to draw. */
const TOGETHER_MS = 400;

interface Touch {
  /** While a pen paints, the hand that rests beside it doesn't count. */
  readonly isPen?: boolean;
  /** A tap that nobody meant. It paints only if it becomes a stroke. */
  readonly isUnmeant?: boolean;
}

/**
 * Tells strokes from the fingers on the canvas. One finger paints; a second one stops it until all
 * are lifted.
 */
export function followFingers(startStroke: () => Stroke) {
  const fingers = new Set<number>();
  let penPaints = false;
  let tapCounts = true;
  let begin: (() => void) | undefined;
  let stroke: Stroke | undefined;
  let touched = 0;
  let touchedBeside = 0;
  let last = { x: 0, y: 0 };

  const endStroke = () => {
    begin = undefined;
    stroke?.end();
    stroke = undefined;
  };
  const isYoung = () => Date.now() - touched < TOGETHER_MS;
  /** For a finger that turns out not to draw. */
  const breakOff = () => {
    if (isYoung()) stroke?.takeBack();
    endStroke();
  };

  return {
    down(finger: number, x: number, y: number, { isPen = false, isUnmeant = false }: Touch = {}) {
      if (penPaints) return;
      if (isPen) {
        // The hand may have come first.
        stroke?.takeBack();
        endStroke();
        fingers.clear();
        penPaints = true;
      }
      fingers.add(finger);
      if (fingers.size > 1) return breakOff();
      touched = Date.now();
      last = { x, y };
      if (!isPen && touched - touchedBeside < PATIENCE_MS) return;
      const beginHere = () => {
        if (begin !== beginHere) return;
        begin = undefined;
        stroke = startStroke();
        stroke.drawTo(x, y);
      };
      begin = beginHere;
      tapCounts = !isUnmeant;
      if (tapCounts) setTimeout(beginHere, PATIENCE_MS);
    },
    move(finger: number, x: number, y: number) {
      if (!fingers.has(finger) || (x === last.x && y === last.y)) return;
      last = { x, y };
      begin?.();
      stroke?.drawTo(x, y);
    },
    up(finger: number) {
      // A mouse or pen that only hovers beside a drawing finger has no part in its stroke.
      if (!fingers.delete(finger)) return;
      penPaints = false;
      // A tap quicker than the waiting.
      if (tapCounts) begin?.();
      endStroke();
    },
    /** Two fingers enlarge the page, also when one of them lands beside the canvas. */
    downBeside() {
      if (penPaints) return;
      touchedBeside = Date.now();
      if (isYoung()) breakOff();
    },
    upBeside() {
      touchedBeside = 0;
    },
    cancel(finger: number) {
      if (!fingers.delete(finger)) return;
      penPaints = false;
      breakOff();
    },
  };
}
