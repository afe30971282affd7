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
    const pulled = y - from.y;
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

  const end = (y: number) => {
    const start = from;
    from = undefined;
    if (!start || !pulling) return;
    const pulled = y - start.y;
    const flicked = pulled / (performance.now() - start.time) > FLICK;
    sheet.style.transition = '';
    const tooLow = least ? sheet.offsetHeight < least * screen() : pulled > start.height / 4;
    if (tooLow || flicked) close();
    else sheet.style.translate = '';
  };

  const onTouchStart = (event: TouchEvent) => begin(event.touches[0].clientY, event.target);
  const onTouchMove = (event: TouchEvent) => {
    if (move(event.touches[0].clientY) && event.cancelable) event.preventDefault();
  };
  const onTouchEnd = (event: TouchEvent) => end(event.changedTouches[0].clientY);
  const onMouseDown = (event: MouseEvent) => {
    if (event.clientY - sheet.getBoundingClientRect().top < 36) begin(event.clientY, sheet);
  };
  const onMouseMove = (event: MouseEvent) => move(event.clientY);
  const onMouseUp = (event: MouseEvent) => end(event.clientY);

  const done = new AbortController();
  const { signal } = done;
  sheet.addEventListener('touchstart', onTouchStart, { passive: true, signal });
  sheet.addEventListener('touchmove', onTouchMove, { passive: false, signal });
  sheet.addEventListener('touchend', onTouchEnd, { signal });
  sheet.addEventListener('touchcancel', onTouchEnd, { signal });
  sheet.addEventListener('mousedown', onMouseDown, { signal });
  addEventListener('mousemove', onMouseMove, { signal });
  addEventListener('mouseup', onMouseUp, { signal });
  return () => done.abort();
}
