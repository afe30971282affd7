import { type PointerEvent, useEffect, useRef } from 'react';

const LONG_MS = 500;
const SLOP = 12;

/** The handlers for something that happens when a finger rests on a component. No tap follows. */
export function useLongPress(action: () => void) {
  const timer = useRef(0);
  const start = useRef({ x: 0, y: 0 });
  const fired = useRef(false);
  const stop = () => clearTimeout(timer.current);
  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    onPointerDown: ({ clientX: x, clientY: y }: PointerEvent) => {
      start.current = { x, y };
      fired.current = false;
      stop();
      timer.current = window.setTimeout(() => {
        fired.current = true;
        action();
      }, LONG_MS);
    },
    onPointerMove: ({ clientX, clientY }: PointerEvent) => {
      if (Math.hypot(clientX - start.current.x, clientY - start.current.y) > SLOP) stop();
    },
    onPointerUp: stop,
    onPointerLeave: stop,
    onPointerCancel: stop,
    onContextMenu: (event: { preventDefault(): void }) => event.preventDefault(),
    onClickCapture: (event: { stopPropagation(): void }) => {
      if (fired.current) event.stopPropagation();
      fired.current = false;
    },
  };
}
