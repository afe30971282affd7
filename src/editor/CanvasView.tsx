import { type PointerEvent, useEffect, useRef, useState } from 'react';
import { BeadPicture } from '../components/BeadPicture';
import { packColor } from '../palette/catalogue';
import styles from './CanvasView.module.css';
import { cellAt } from './canvas';
import { startStroke, useEditor } from './editor';
import { useEditorSettings } from './settings';
import { followFingers } from './strokes';

/** The canvas as large as its place allows, painted by finger, pen or mouse. */
export function CanvasView() {
  const canvas = useEditor((state) => state.canvas);
  const { gridLines, centerAxis } = useEditorSettings();
  const [fingers] = useState(() => followFingers(startStroke));
  const { width, height } = canvas;
  const surface = useRef<HTMLDivElement>(null);

  useEffect(() => {
    const done = new AbortController();
    const { signal } = done;
    const onTouch = (event: globalThis.PointerEvent) => {
      if (event.pointerType !== 'touch' || event.composedPath().includes(surface.current!)) return;
      if (event.type === 'pointerdown') fingers.downBeside();
      else fingers.upBeside();
    };
    for (const type of ['pointerdown', 'pointerup', 'pointercancel'] as const)
      addEventListener(type, onTouch, { capture: true, signal });
    // Chromium takes a finger that lifts while it moves for a fling, and loses the tap after it. An
    // iPhone, which alone knows this property, might then not let a second finger enlarge the page.
    const keepFromFlinging = (event: TouchEvent) => {
      if (event.touches.length === 1 && event.cancelable) event.preventDefault();
    };
    if (!CSS.supports('-webkit-touch-callout', 'none'))
      surface.current!.addEventListener('touchmove', keepFromFlinging, { passive: false, signal });
    return () => done.abort();
  }, [fingers]);

  const cellOf = (surface: Element, event: { clientX: number; clientY: number }) => {
    const box = surface.getBoundingClientRect();
    return [
      Math.floor(((event.clientX - box.left) / box.width) * width),
      Math.floor(((event.clientY - box.top) / box.height) * height),
    ] as const;
  };

  const onPointerDown = (event: PointerEvent) => {
    if (event.button !== 0) return;
    // A finger that is lifted beside the canvas is still told here.
    event.currentTarget.setPointerCapture(event.pointerId);
    fingers.down(event.pointerId, ...cellOf(event.currentTarget, event), {
      isPen: event.pointerType === 'pen',
      isUnmeant: event.isDefaultPrevented(),
    });
  };
  const onPointerMove = (event: PointerEvent) => {
    // A mouse tells of no pointer up while another of its buttons is still held.
    if (!(event.buttons & 1)) return fingers.up(event.pointerId);
    const reports = event.nativeEvent.getCoalescedEvents?.() ?? [];
    for (const report of reports.length > 0 ? reports : [event]) {
      fingers.move(event.pointerId, ...cellOf(event.currentTarget, report));
    }
  };

  return (
    <div className={styles.area}>
      <div className={styles.frame}>
        <div
          ref={surface}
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
