import { type PointerEvent, useEffect, useRef, useState } from 'react';
import { EDITOR_TAB, useTabs } from '../app/tabs';
import { BeadPicture } from '../components/BeadPicture';
import { packColor } from '../palette/catalogue';
import styles from './CanvasView.module.css';
import { cellAt } from './canvas';
import { startStroke, useEditor } from './editor';
import { followFingers } from './fingers';
import { useEditorSettings } from './settings';

const widthOnScreen = (box: DOMRect) => box.width * visualViewport!.scale;

/** How many pixels a finger may slip while it dabs: on a large canvas, over two cells. */
const SLIP = 10;

const isAppleTouch = CSS.supports('-webkit-touch-callout', 'none');
const isPencil = (touch: Touch & { touchType?: string }) => touch.touchType === 'stylus';

/** The canvas as large as its place allows, painted by finger, pen or mouse. */
export function CanvasView() {
  const canvas = useEditor((state) => state.canvas);
  const { gridLines, centerAxis } = useEditorSettings();
  const [fingers] = useState(() => followFingers(startStroke));
  const { width, height } = canvas;
  const drawnWidth = useRef(0);
  const isShown = useTabs((state) => state.currentTab === EDITOR_TAB);

  useEffect(() => {
    // Elsewhere, scrolling would wait for this.
    if (!isShown) return;
    const done = new AbortController();
    const { signal } = done;
    // Chromium would enlarge the page under a stroke when another finger lies beside it, and listens
    // only where that one lies. It also takes a finger that lifts while it moves for a fling, which
    // costs the tap after it. An iPad takes quick dabs of its pencil for handwriting. Its fingers are
    // left alone, and those of an iPhone: a second one might then not enlarge the page.
    const keepPage = (event: TouchEvent) => {
      const isLeftAlone = isAppleTouch && !isPencil(event.changedTouches[0]);
      if (event.cancelable && !isLeftAlone && fingers.holdPage()) event.preventDefault();
    };
    addEventListener('touchstart', fingers.land, { passive: true, signal });
    addEventListener('touchmove', keepPage, { passive: false, signal });
    addEventListener('touchend', fingers.lift, { signal });
    addEventListener('touchcancel', fingers.lift, { signal });
    return () => done.abort();
  }, [fingers, isShown]);

  const placeOf = (box: DOMRect, event: { clientX: number; clientY: number }) =>
    [
      ((event.clientX - box.left) / box.width) * width,
      ((event.clientY - box.top) / box.height) * height,
    ] as const;

  const onPointerDown = (event: PointerEvent) => {
    if (event.button !== 0) return;
    const box = event.currentTarget.getBoundingClientRect();
    drawnWidth.current = widthOnScreen(box);
    // A finger that is lifted beside the canvas is still told here.
    event.currentTarget.setPointerCapture(event.pointerId);
    const [x, y] = placeOf(box, event);
    fingers.down(event.pointerId, x, y, {
      isBeside: x < 0 || y < 0 || x >= width || y >= height,
      isPen: event.pointerType === 'pen',
      isUnmeant: event.isDefaultPrevented(),
      slip: (SLIP * width) / drawnWidth.current,
    });
  };
  const onPointerMove = (event: PointerEvent) => {
    const box = event.currentTarget.getBoundingClientRect();
    // The phone was turned, or the page enlarged, of which Chromium doesn't always tell.
    if (widthOnScreen(box) !== drawnWidth.current) return fingers.cancel(event.pointerId);
    // A mouse tells of no pointer up while another of its buttons is still held.
    if (!(event.buttons & 1)) return fingers.up(event.pointerId);
    const reports = event.nativeEvent.getCoalescedEvents?.() ?? [];
    for (const report of reports.length > 0 ? reports : [event]) {
      fingers.move(event.pointerId, ...placeOf(box, report));
    }
  };

  return (
    <div className={styles.area}>
      <div className={styles.frame}>
        <div
          className={styles.surface}
          role="img"
          aria-label="画布"
          onPointerDown={onPointerDown}
          onPointerMove={onPointerMove}
          onPointerUp={(event) => fingers.up(event.pointerId)}
          onPointerCancel={(event) => fingers.cancel(event.pointerId)}
          onContextMenu={(event) => event.preventDefault()}
        >
          <BeadPicture
            width={width}
            height={height}
            colorAt={(x, y) => packColor(cellAt(canvas, x, y))}
            lineColor={gridLines ? 'rgb(158 158 158 / 40%)' : undefined}
            centerAxis={centerAxis}
          />
        </div>
      </div>
    </div>
  );
}
