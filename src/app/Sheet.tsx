import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { type Build, openLayer } from './layers';
import { Backdrop } from './modals';
import { makePullable } from './pull';
import styles from './Sheet.module.css';

/** `framed` for small choices, `plain` for tall sheets, `bare` when the content draws its own box. */
type SheetLook = 'framed' | 'plain' | 'bare';

interface SheetOptions {
  label: string;
  look?: SheetLook;
  /** For a sheet that can be pulled higher: its least, first and greatest share of the screen. */
  heights?: readonly [number, number, number];
}

/** Shows a sheet that rises from the bottom and is closed by pulling it down. */
export function openSheet<T = void>(
  build: Build<T>,
  { label, look = 'framed', heights }: SheetOptions,
): Promise<T | undefined> {
  return openLayer<T>(
    (close) => (
      <>
        <Backdrop dim={0.5} onTap={() => close()} />
        <Sheet label={label} look={look} heights={heights} onClose={() => close()}>
          {build(close)}
        </Sheet>
      </>
    ),
    { kind: 'modal' },
  );
}

interface Props {
  label: string;
  look: SheetLook;
  heights?: readonly [number, number, number];
  onClose: () => void;
  children: ReactNode;
}

function Sheet({ label, look, heights, onClose, children }: Props) {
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
      tabIndex={-1}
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
