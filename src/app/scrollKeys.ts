const keys = ['ArrowUp', 'ArrowDown', 'PageUp', 'PageDown', 'Home', 'End', ' '];

const canScroll = (element: Element) =>
  element.scrollHeight > element.clientHeight &&
  /auto|scroll/.test(getComputedStyle(element).overflowY);

/**
 * A browser scrolls by keys only what is around the focus. After a click on an empty place, or when a
 * page has just opened, that is nothing: then the focus goes to what can be scrolled.
 */
export function startScrollKeys(): void {
  addEventListener('keydown', ({ target, key, defaultPrevented }) => {
    if (defaultPrevented || !keys.includes(key) || !(target instanceof HTMLElement)) return;
    if (target.closest(key === ' ' ? 'input, textarea, button, a' : 'input, textarea')) return;
    for (let each: Element | null = target; each; each = each.parentElement) {
      if (canScroll(each)) return;
    }
    const page = [...document.querySelectorAll('[data-layer]:not([inert])')].at(-1);
    const scroller = [...(page?.querySelectorAll<HTMLElement>('*') ?? [])].find(
      (each) => canScroll(each) && !each.closest('[inert]'),
    );
    if (!scroller) return;
    if (scroller.tabIndex < 0) scroller.tabIndex = -1;
    scroller.focus({ preventScroll: true });
  });
}
