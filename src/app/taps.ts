/** Nobody taps the same place again on purpose so soon after something else has come there. */
const DOUBLE_TAP_MS = 450;
const DOUBLE_TAP_REACH = 40;

/** What a tap at this place would press. */
function pressableAt(x: number, y: number): Element | null {
  const element = document.elementFromPoint(x, y);
  return element?.closest('button, label') ?? element;
}

const layerOf = (target: EventTarget | null) =>
  target instanceof Element ? target.closest('[data-layer]') : null;

/**
 * Sorts out the taps that nobody means, for the whole app:
 * - The second tap of a double tap, when what lay under the first one has given way to something
 *   else. Only that one is lost, so whoever goes on is heard. Its pointerdown is marked as prevented.
 * - A click whose press began on another page, dialog or sheet: the finger was still down when this
 *   one came.
 * - What the Enter key repeats while it is held down.
 */
export function guardTaps(): void {
  let last: { x: number; y: number; time: number; pressed: Element | null } | undefined;
  /** The press under way. Screen readers click without one. */
  let press: { layer: Element | null; isSecond: boolean; time: number } | undefined;

  /** Asked once for each tap: the one after a lost tap counts. */
  const isSecondTap = ({ clientX: x, clientY: y, timeStamp }: MouseEvent) => {
    const first = last;
    last = undefined;
    return (
      first !== undefined &&
      timeStamp - first.time < DOUBLE_TAP_MS &&
      Math.hypot(x - first.x, y - first.y) < DOUBLE_TAP_REACH &&
      pressableAt(first.x, first.y) !== first.pressed
    );
  };
  const onDown = (event: PointerEvent) => {
    if (!event.isPrimary) return;
    press = { layer: layerOf(event.target), isSecond: isSecondTap(event), time: event.timeStamp };
    if (press.isSecond) event.preventDefault();
  };
  const onClick = (event: MouseEvent) => {
    const byKeyOrScript = event.detail === 0;
    if (!press || byKeyOrScript) return;
    const { clientX: x, clientY: y, timeStamp: time } = event;
    if (press.isSecond || isSecondTap(event) || press.layer !== layerOf(event.target)) {
      event.preventDefault();
      event.stopPropagation();
    } else last = { x, y, time, pressed: pressableAt(x, y) };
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
    if (held && event.target instanceof HTMLButtonElement) event.preventDefault();
  });
  // A mouse that slides a little would drag a button's picture away in place of a click.
  addEventListener('dragstart', (event) => event.preventDefault());
}
