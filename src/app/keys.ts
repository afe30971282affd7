import { goBack } from './layers';

const scrollKeys = ['ArrowUp', 'ArrowDown', 'PageUp', 'PageDown', 'Home', 'End', ' '];

const canScroll = (element: Element) =>
  element.scrollHeight > element.clientHeight &&
  /auto|scroll/.test(getComputedStyle(element).overflowY);

/** What keys do on every page. */
export function startKeys(): void {
  addEventListener('keydown', ({ key, isComposing, repeat }) => {
    // While Chinese is typed, it belongs to the list of suggestions. Held down, it closes one layer.
    if (key === 'Escape' && !isComposing && !repeat) goBack();
  });
  // A browser scrolls by keys only what is around the focus. After a click on an empty place, or when
  // a page has just opened, that is nothing: then the focus goes to what can be scrolled.
  addEventListener('keydown', ({ target, key, defaultPrevented }) => {
    if (defaultPrevented || !scrollKeys.includes(key) || !(target instanceof HTMLElement)) return;
    if (target.closest(key === ' ' ? 'input, textarea, button, a' : 'input, textarea')) return;
    for (let each: Element | null = target; each; each = each.parentElement) {
      if (canScroll(each)) return;
    }
    const scroller = [...document.querySelectorAll<HTMLElement>('[data-layer] *')].find(
      (each) => !each.closest('[inert]') && canScroll(each),
    );
    if (!scroller) return;
    if (scroller.tabIndex < 0) scroller.tabIndex = -1;
    scroller.focus({ preventScroll: true });
  });
}
