import { endRequest, endToast } from './toast';

/** Nobody taps the same place again on purpose so soon after something else has come there. */
const DOUBLE_TAP_MS = 450;
const DOUBLE_TAP_REACH = 40;
/** Whoever has tapped a toast away knows what lay behind it, and goes on sooner. */
const AFTER_TOAST_MS = 250;

/** A toast lets swipes through to what lies behind it, so it is found by its place. */
function toastAt(x: number, y: number): Element | null {
  const toast = document.querySelector('[data-toast]');
  const { left, right, top, bottom } = toast?.getBoundingClientRect() ?? new DOMRect();
  return x > left && x < right && y > top && y < bottom ? toast : null;
}

/** What a tap at this place would press. */
function pressableAt(x: number, y: number): Element | null {
  const element = toastAt(x, y) ?? document.elementFromPoint(x, y);
  return element?.closest('button, label') ?? element;
}

const layerOf = (target: EventTarget | null) =>
  target instanceof Element ? target.closest('[data-layer]') : null;

/**
 * Sorts out the taps that nobody means, for the whole app:
 * - The second tap of a double tap, when what lay under the first one has given way to something
 *   else. Only that one is lost, so whoever goes on is heard; but a question hears none of them.
 * - A tap on a toast, which ends it: what lies behind can't be seen.
 * - A click whose press began on another page, dialog or sheet: the finger was still down when this
 *   one came.
 * - What the Enter key repeats while it is held down.
 *
 * The pointerdown of the first two is marked as prevented.
 */
export function guardTaps(): void {
  let last: { x: number; y: number; until: number; pressed: Element | null } | undefined;
  /** The press under way. Screen readers click without one. */
  let press:
    | { layer: Element | null; isSecond: boolean; isOnToast: boolean; time: number }
    | undefined;

  /** Asked once for each tap: the one after a lost tap counts. */
  const isSecondTap = ({ clientX: x, clientY: y, timeStamp, target }: MouseEvent) => {
    const first = last;
    last = undefined;
    const isSecond =
      first !== undefined &&
      timeStamp < first.until &&
      Math.hypot(x - first.x, y - first.y) < DOUBLE_TAP_REACH &&
      pressableAt(first.x, first.y) !== first.pressed;
    // Whoever taps on and on hasn't read the question that has come under the finger.
    if (isSecond && layerOf(target)?.querySelector('#question')) {
      last = { ...first, until: timeStamp + DOUBLE_TAP_MS };
    }
    return isSecond;
  };
  const onDown = (event: PointerEvent) => {
    if (!event.isPrimary) return;
    const isSecond = isSecondTap(event);
    const isOnToast = toastAt(event.clientX, event.clientY) !== null;
    press = { layer: layerOf(event.target), isSecond, isOnToast, time: event.timeStamp };
    if (isSecond || isOnToast) event.preventDefault();
    else endRequest();
  };
  const onClick = (event: MouseEvent) => {
    const byKeyOrScript = event.detail === 0;
    if (!press || byKeyOrScript) return;
    const { clientX: x, clientY: y, timeStamp: time } = event;
    const { isSecond, isOnToast, layer } = press;
    const isUnmeant = isSecond || isSecondTap(event) || layer !== layerOf(event.target);
    if (isUnmeant || isOnToast) {
      event.preventDefault();
      event.stopPropagation();
    }
    if (!isUnmeant) {
      const until = time + (isOnToast ? AFTER_TOAST_MS : DOUBLE_TAP_MS);
      last = { x, y, until, pressed: pressableAt(x, y) };
      if (isOnToast) endToast();
    }
    // A busy browser tells of the next press before it tells of this click.
    if (time > press.time) press = undefined;
  };
  addEventListener('pointerdown', onDown, { capture: true });
  addEventListener('click', onClick, { capture: true });
  addEventListener('pointercancel', () => {
    press = undefined;
  });
  addEventListener('keydown', (event) => {
    // Between the taps of a double tap, nobody presses a key.
    last = undefined;
    const held = event.key === 'Enter' && event.repeat;
    if (held && !(event.target instanceof HTMLTextAreaElement)) event.preventDefault();
  });
  // A mouse that slides a little would drag a button's picture away in place of a click.
  addEventListener('dragstart', (event) => event.preventDefault());
}
