/** A finger that slides further wants to scroll. */
const SLOP = 12;
/** Firefox looks for what a finger has tapped only after it was lifted, and must still find it there. */
const AFTER_MS = 100;

/**
 * The pressed look of every button: `data-pressed` stands on it from the touch until it ends or
 * leaves the button. What the button does hangs on `click`, not on this.
 */
export function startPressedLook(): void {
  let pressed: Element | undefined;
  let start = { x: 0, y: 0 };
  let timer = 0;

  const release = () => {
    clearTimeout(timer);
    pressed?.removeAttribute('data-pressed');
    pressed = undefined;
  };
  const press = (target: EventTarget | null) => {
    release();
    const button = target instanceof Element ? target.closest('button') : null;
    if (!button || button.disabled) return;
    pressed = button;
    button.setAttribute('data-pressed', '');
  };

  addEventListener('pointerdown', (event) => {
    if (!event.isPrimary || event.button !== 0 || event.defaultPrevented) return;
    start = { x: event.clientX, y: event.clientY };
    press(event.target);
  });
  addEventListener('pointermove', ({ isPrimary, pointerType, clientX: x, clientY: y }) => {
    if (!pressed || !isPrimary) return;
    const slid = pointerType === 'touch' && Math.hypot(x - start.x, y - start.y) > SLOP;
    if (slid || !pressed.contains(document.elementFromPoint(x, y))) release();
  });
  addEventListener('pointerup', () => {
    timer = window.setTimeout(release, AFTER_MS);
  });
  addEventListener('pointercancel', release);
  addEventListener('blur', release);

  addEventListener('keydown', (event) => {
    if ((event.key === 'Enter' || event.key === ' ') && !event.repeat) press(event.target);
  });
  addEventListener('keyup', release);
}
