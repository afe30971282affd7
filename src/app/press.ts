/**
 * The pressed look of everything that can be pressed: `data-pressed` stands on a button from the
 * touch until it ends or leaves the button. What the button does hangs on `click`, not on this.
 */
const SLOP = 12;

export function startPressedLook(): void {
  let pressed: Element | undefined;
  let start = { x: 0, y: 0 };

  const release = () => {
    pressed?.removeAttribute('data-pressed');
    pressed = undefined;
  };
  const press = (target: EventTarget | null) => {
    release();
    const button = target instanceof Element ? target.closest('button, [data-press]') : null;
    if (!button || button.matches(':disabled')) return;
    pressed = button;
    button.setAttribute('data-pressed', '');
  };

  addEventListener('pointerdown', (event) => {
    if (!event.isPrimary || event.button !== 0) return;
    start = { x: event.clientX, y: event.clientY };
    press(event.target);
  });
  addEventListener('pointermove', (event) => {
    if (!pressed || !event.isPrimary) return;
    const box = pressed.getBoundingClientRect();
    const left =
      event.clientX < box.left ||
      event.clientX > box.right ||
      event.clientY < box.top ||
      event.clientY > box.bottom;
    const slid =
      event.pointerType === 'touch' &&
      Math.hypot(event.clientX - start.x, event.clientY - start.y) > SLOP;
    if (left || slid) release();
  });
  addEventListener('pointerup', release);
  addEventListener('pointercancel', release);
  addEventListener('blur', release);

  addEventListener('keydown', (event) => {
    if ((event.key === 'Enter' || event.key === ' ') && !event.repeat) press(event.target);
  });
  addEventListener('keyup', release);
}
