import { useLayers } from './layers';
import { useTabs } from './tabs';

/** Nobody taps the same place again on purpose so soon after something else has come there. */
const DOUBLE_TAP_MS = 450;

/**
 * The second tap of a double tap must not press what the first one has brought under the finger. So
 * whenever a page, dialog or tab comes or goes, the place of the last tap is covered for a moment;
 * everywhere else one can tap at once.
 */
export function guardDoubleTaps(): void {
  const cover = document.createElement('div');
  cover.style.cssText = 'position:fixed;left:-40px;top:-40px;width:80px;height:80px';
  let last = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY };
  let timer = 0;

  const coverPlace = () => {
    const left = last.time + DOUBLE_TAP_MS - performance.now();
    if (left <= 0) return;
    cover.style.translate = `${last.x}px ${last.y}px`;
    document.body.append(cover);
    clearTimeout(timer);
    // A slow phone takes its time to show what has come, and only then tells of the next tap.
    requestAnimationFrame(() => {
      clearTimeout(timer);
      timer = window.setTimeout(() => cover.remove(), left);
    });
  };
  // A busy phone tells of a tap long after the finger, when the next one may be down elsewhere.
  const noteTap = ({ clientX: x, clientY: y, target }: MouseEvent) => {
    const time = performance.now();
    if (target === cover) {
      // A third tap may follow. The cover stays in place, or it would run after a finger that draws.
      last.time = time;
      coverPlace();
    } else last = { x, y, time };
  };
  addEventListener('click', noteTap, { capture: true });
  useLayers.subscribe((now, before) => {
    // A layer that has played its way out lay under no finger any more.
    if (now.layers.length >= before.layers.length) coverPlace();
  });
  useTabs.subscribe(coverPlace);
}
