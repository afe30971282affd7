/** A finger that moves less, in pixels, taps. */
const START = 4;
/** One that is quicker, in pixels a millisecond, closes the sheet from any height. */
const FLICK = 0.5;

/**
 * Lets a finger pull the sheet: down from anywhere once its content is scrolled to the top, and, for
 * a sheet with heights, up to the greatest of them. A mouse pulls it by the uppermost strip.
 */
export function makePullable(
  sheet: HTMLElement,
  close: () => void,
  least?: number,
  greatest?: number,
) {
  const screen = () => sheet.parentElement!.clientHeight;
  let from: { y: number; height: number; time: number; atTop: boolean } | undefined;
  let pulling = false;
  let pulled = 0;

  const begin = (y: number, target: EventTarget | null) => {
    pulling = false;
    from = undefined;
    if (!(target instanceof Element) || target.closest('input')) return;
    let atTop = true;
    for (
      let each: Element | null = target;
      each && each !== sheet.parentElement;
      each = each.parentElement
    ) {
      if (each.scrollTop > 0) atTop = false;
    }
    from = { y, height: sheet.offsetHeight, time: performance.now(), atTop };
  };

  /** Answers whether the sheet moves, so that its content must not scroll. */
  const move = (y: number): boolean => {
    if (!from) return false;
    pulled = y - from.y;
    if (!pulling) {
      if (Math.abs(pulled) < START) return false;
      const canRise = greatest !== undefined && from.height < greatest * screen() - 1;
      if (pulled > 0 ? !from.atTop : !canRise) {
        from = undefined;
        return false;
      }
      pulling = true;
      sheet.style.transition = 'none';
    }
    if (greatest) sheet.style.height = `${Math.min(from.height - pulled, greatest * screen())}px`;
    else sheet.style.translate = `0 ${Math.max(0, pulled)}px`;
    return true;
  };

  const end = () => {
    const start = from;
    from = undefined;
    if (!start || !pulling) return;
    const flicked = pulled / (performance.now() - start.time) > FLICK;
    sheet.style.transition = '';
    const tooLow = least ? sheet.offsetHeight < least * screen() : pulled > start.height / 4;
    if (tooLow || flicked) close();
    else sheet.style.translate = '';
  };

  const onTouchStart = ({ touches, target }: TouchEvent) => {
    // A second finger doesn't begin anew, or the sheet would stay where the first has pulled it.
    if (touches.length === 1) begin(touches[0].clientY, target);
  };
  const onTouchMove = (event: TouchEvent) => {
    if (move(event.touches[0].clientY) && event.cancelable) event.preventDefault();
  };
  const onMouseDown = (event: MouseEvent) => {
    if (event.clientY - sheet.getBoundingClientRect().top < 36) begin(event.clientY, sheet);
  };
  // Over the menu of a right click, nobody tells that the button was let go.
  const onMouseMove = ({ buttons, clientY }: MouseEvent) => (buttons & 1 ? move(clientY) : end());

  const done = new AbortController();
  const { signal } = done;
  sheet.addEventListener('touchstart', onTouchStart, { passive: true, signal });
  sheet.addEventListener('touchmove', onTouchMove, { passive: false, signal });
  sheet.addEventListener('touchend', end, { signal });
  sheet.addEventListener('touchcancel', end, { signal });
  sheet.addEventListener('mousedown', onMouseDown, { signal });
  addEventListener('mousemove', onMouseMove, { signal });
  addEventListener('mouseup', end, { signal });
  return () => done.abort();
}
