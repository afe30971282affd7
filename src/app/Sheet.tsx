import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { makePullable } from './pull';
import styles from './Sheet.module.css';

/** `framed` for small choices, `plain` for tall sheets, `bare` when the content draws its own box. */
export type SheetLook = 'framed' | 'plain' | 'bare';

interface Props {
  label: string;
  look: SheetLook;
  heights?: readonly [number, number, number];
  onClose: () => void;
  children: ReactNode;
}

export function Sheet({ label, look, heights, onClose, children }: Props) {
  const panel = useRef<HTMLDivElement>(null);
  const close = useEffectEvent(onClose);
  const [least, , greatest] = heights ?? [];

  useEffect(() => makePullable(panel.current!, () => close(), least, greatest), [least, greatest]);

  return (
    <div
      ref={panel}
      role="dialog"
      aria-modal="true"
      aria-label={label}
      className={styles.sheet}
      data-look={look}
      style={heights && { height: `${heights[1] * 100}%` }}
    >
      {children}
    </div>
  );
}

/** The short bar at the top of a sheet that says it can be pulled. */
export function SheetHandle() {
  return <div className={styles.handle} />;
}
