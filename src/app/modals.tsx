import { type Build, openLayer } from './layers';
import styles from './modals.module.css';

interface DialogOptions {
  /** What screen readers call the dialog. */
  label: string;
  place?: 'center' | 'top' | 'bottom';
  /** Whether the back key closes it, and a tap beside it. */
  backCloses?: boolean;
  /** How dark the page behind it gets. */
  dim?: number;
}

/** Shows a dialog over everything and answers with what it was closed with. */
export function pushModalDialogRoute<T = void>(
  build: Build<T>,
  { label, place = 'center', backCloses = true, dim = 0.5 }: DialogOptions,
): Promise<T | undefined> {
  return openLayer<T>(
    (close) => (
      <>
        <Backdrop dim={dim} onTap={() => backCloses && close()} />
        <div className={styles[place]}>
          <div
            role="dialog"
            aria-modal="true"
            aria-label={label}
            // Where it asks one, screen readers say it after the name.
            aria-describedby="question"
            tabIndex={-1}
            className={styles.panel}
          >
            {build(close)}
          </div>
        </div>
      </>
    ),
    { kind: 'modal', backCloses },
  );
}

export function Backdrop({ dim, onTap }: { dim: number; onTap: () => void }) {
  return (
    // Escape and the back key do the same for those who can't tap.
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: see above
    <div className={styles.backdrop} style={{ '--dim': dim }} onClick={onTap} />
  );
}
