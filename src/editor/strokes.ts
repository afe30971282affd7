/** A stroke on the canvas, led from cell to cell. */
export interface Stroke {
  drawTo(x: number, y: number): void;
  takeBack(): void;
  /** The last call, also after it was taken back. */
  end(): void;
}

/** How long the first finger waits for a second one before it paints. */
const PATIENCE_MS = 60;
/** A second finger that comes, or a browser that takes over, within this time: nobody meant to draw. */
const TOGETHER_MS = 300;

/**
 * Tells strokes from the fingers on the canvas. One finger paints; a second one stops it until all
 * are lifted.
 */
export function followFingers(startStroke: () => Stroke) {
  const fingers = new Set<number>();
  let begin: (() => void) | undefined;
  let stroke: Stroke | undefined;
  let touched = 0;
  let last = { x: 0, y: 0 };

  const endStroke = () => {
    begin = undefined;
    stroke?.end();
    stroke = undefined;
  };
  /** For a finger that turns out not to draw. */
  const breakOff = () => {
    if (Date.now() - touched < TOGETHER_MS) stroke?.takeBack();
    endStroke();
  };

  return {
    down(finger: number, x: number, y: number) {
      fingers.add(finger);
      if (fingers.size > 1) return breakOff();
      touched = Date.now();
      last = { x, y };
      const beginHere = () => {
        if (begin !== beginHere) return;
        begin = undefined;
        stroke = startStroke();
        stroke.drawTo(x, y);
      };
      begin = beginHere;
      setTimeout(beginHere, PATIENCE_MS);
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
      // A tap quicker than the waiting.
      begin?.();
      endStroke();
    },
    cancel(finger: number) {
      if (fingers.delete(finger)) breakOff();
    },
  };
}
