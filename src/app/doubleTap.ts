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
    timer = window.setTimeout(() => cover.remove(), left);
  };
  const noteTap = ({ clientX, clientY, timeStamp, target }: PointerEvent) => {
    last = { x: clientX, y: clientY, time: timeStamp };
    if (target === cover) coverPlace();
  };
  addEventListener('pointerdown', noteTap, { capture: true });
  addEventListener('pointerup', noteTap, { capture: true });
  useLayers.subscribe(coverPlace);
  useTabs.subscribe(coverPlace);
}
