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
  let began: EventTarget | null = null;
  let isSecond = false;

  const onDown = (event: PointerEvent) => {
    if (!event.isPrimary) return;
    const { clientX: x, clientY: y, timeStamp } = event;
    began = event.target;
    isSecond =
      last !== undefined &&
      timeStamp - last.time < DOUBLE_TAP_MS &&
      Math.hypot(x - last.x, y - last.y) < DOUBLE_TAP_REACH &&
      pressableAt(last.x, last.y) !== last.pressed;
    last = undefined;
    if (isSecond) event.preventDefault();
  };
  const onClick = (event: MouseEvent) => {
    // A key or a script has no place on the screen.
    if (event.detail === 0) return;
    if (isSecond || layerOf(event.target) !== layerOf(began)) {
      event.preventDefault();
      event.stopPropagation();
    } else {
      const { clientX: x, clientY: y, timeStamp: time } = event;
      last = { x, y, time, pressed: pressableAt(x, y) };
    }
  };
  addEventListener('pointerdown', onDown, { capture: true });
  addEventListener('click', onClick, { capture: true });
  addEventListener('keydown', (event) => {
    const held = event.key === 'Enter' && event.repeat;
    if (held && event.target instanceof HTMLButtonElement) event.preventDefault();
  });
  // A mouse that slides a little would drag a button's picture away in place of a click.
  addEventListener('dragstart', (event) => event.preventDefault());
}
