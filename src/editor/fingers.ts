/** A stroke on the canvas, led from cell to cell. */
export interface Stroke {
  drawTo(x: number, y: number): void;
  /** It hasn't as long as it stays beside the cells. */
  hasPainted(): boolean;
  /** No more cells follow. */
  end(): void;
  /** Also after its end. */
  takeBack(): void;
}

/** How long the first finger waits for a second one before it paints. */
const PATIENCE_MS = 60;
/** Two fingers that come within this time may be there to enlarge the page. */
const TOGETHER_MS = 400;

interface Touch {
  /** While a pen paints, the hand that rests beside it doesn't count. */
  readonly isPen?: boolean;
  /** A tap that nobody meant. It paints only if it becomes a stroke. */
  readonly isUnmeant?: boolean;
  /** On the edge around the cells. */
  readonly isBeside?: boolean;
  /** How far it may slip while it only dabs. */
  readonly slip?: number;
}

interface Finger {
  /** Its cell. */
  x: number;
  y: number;
  /** It has neither painted the cell where it came down nor left it. */
  waits: boolean;
  readonly tapCounts: boolean;
  /** Where exactly it came down, and how far it may slip from there while it only dabs. */
  readonly start: { readonly x: number; readonly y: number; readonly slip: number };
  hasSlipped: boolean;
}

/**
 * Tells strokes from the fingers on the canvas. One paints; a second one stops it until all are
 * lifted, and can only tap, as thumbs do in turn. What they have painted is taken back when the
 * browser takes them over to enlarge the page. Fingers elsewhere on the screen count only when they
 * have come together with one on the canvas: it waits to see what they do.
 */
export function followFingers(startStroke: () => Stroke) {
  const fingers = new Map<number, Finger>();
  let drawing: Finger | undefined;
  let penPaints = false;
  /** The last stroke, as long as it may be taken back. */
  let stroke: Stroke | undefined;
  let touched = 0;
  let landed = 0;
  let together = false;

  const paint = (finger: Finger) => {
    if (!finger.waits) return;
    finger.waits = false;
    drawing = finger;
    stroke = startStroke();
    stroke.drawTo(finger.x, finger.y);
  };
  const stop = () => {
    if (!drawing) return;
    drawing = undefined;
    stroke?.end();
    if (!together && Date.now() - touched > TOGETHER_MS) stroke = undefined;
  };

  return {
    /** For every finger that comes down on the screen. */
    land() {
      const now = Date.now();
      together = !penPaints && now - landed < TOGETHER_MS;
      landed = now;
    },
    /** For every finger that is lifted. The next to come has not come together with those that stay. */
    lift() {
      together = false;
      landed = 0;
    },
    /** Whether a finger draws, so that the page must stay as it is, whoever comes now. */
    holdPage() {
      const holds = drawing !== undefined && !together;
      if (holds) landed = 0;
      return holds;
    },

    /** A place is told in cells, and parts of one. */
    down(id: number, startX: number, startY: number, touch: Touch = {}) {
      const { isPen = false, isUnmeant = false, isBeside = false, slip = 0 } = touch;
      if (penPaints) return;
      if (isPen) {
        // The hand may have come first.
        if (fingers.size > 0) stroke?.takeBack();
        together = false;
      }
      // A thumb may rest on the edge of the canvas, where it paints nothing.
      if (isPen || stroke?.hasPainted() === false) {
        stop();
        fingers.clear();
      }
      // Or come to rest there later.
      if (isBeside && fingers.size > 0) return;
      penPaints = isPen;

      // Thumbs dab in turn, but what comes during a stroke is a hand, or there to enlarge the page.
      const isAmidStroke = [...fingers.values()].some(({ hasSlipped }) => hasSlipped);
      const tapCounts = !isUnmeant && !isAmidStroke;
      const start = { x: startX, y: startY, slip };
      const cell = { x: Math.floor(startX), y: Math.floor(startY) };
      const finger: Finger = { ...cell, waits: true, tapCounts, start, hasSlipped: false };
      fingers.set(id, finger);
      if (fingers.size > 1) {
        // Two that come at once don't tap.
        if (Date.now() - touched < PATIENCE_MS)
          for (const each of fingers.values()) each.waits = false;
        return stop();
      }
      touched = Date.now();
      stroke = undefined;
      drawing = finger;
      const paintHere = () => {
        if (finger === drawing && !together) paint(finger);
      };
      if (!isUnmeant) setTimeout(paintHere, PATIENCE_MS);
    },
    move(id: number, toX: number, toY: number) {
      const finger = fingers.get(id);
      if (!finger) return;
      const { start } = finger;
      finger.hasSlipped ||= Math.hypot(toX - start.x, toY - start.y) > start.slip;
      const x = Math.floor(toX);
      const y = Math.floor(toY);
      if (x === finger.x && y === finger.y) return;
      if (finger === drawing) {
        if (together) return;
        paint(finger);
        stroke?.drawTo(x, y);
      }
      Object.assign(finger, { x, y, waits: false });
    },
    up(id: number) {
      const finger = fingers.get(id);
      // A mouse or pen that only hovers beside a drawing finger has no part in its stroke.
      if (!finger) return;
      fingers.delete(id);
      penPaints = false;
      // A tap quicker than the waiting.
      if (finger.tapCounts) paint(finger);
      if (finger === drawing) stop();
    },
    cancel(id: number) {
      if (!fingers.has(id)) return;
      fingers.clear();
      penPaints = false;
      stop();
      stroke?.takeBack();
      stroke = undefined;
    },
  };
}
