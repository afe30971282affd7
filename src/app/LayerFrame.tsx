import { createContext, type ReactNode, useCallback, useContext, useEffect, useRef } from 'react';
import { ErrorBoundary } from './ErrorBoundary';
import styles from './LayerFrame.module.css';
import { closeLayer, type Layer, setBackCloses } from './layers';

const LayerId = createContext(0);

/** The layer that a component stands in, to close it or to put another page in its place. */
export const useLayerId = (): number => useContext(LayerId);

/** For the heading that names the layer: screen readers say it when the page opens. */
export const useTitleId = (): string => titleOf(useLayerId());
const titleOf = (id: number) => `title-${id}`;

export function useCloseLayer(): () => void {
  const id = useLayerId();
  return useCallback(() => closeLayer(id), [id]);
}

/** For a page that the back key may not close. */
export function useBackCloses(closes: boolean): void {
  const id = useLayerId();
  useEffect(() => setBackCloses(id, closes), [id, closes]);
}

/** Screen readers say the name of what gets the focus: a dialog has one of its own. */
const focusOn = (frame: Element | null) =>
  (frame?.querySelector<HTMLElement>('[role="dialog"]') ?? (frame as HTMLElement | null))?.focus({
    preventScroll: true,
  });

interface Props {
  layer: Layer;
  /** There is nothing below to go back to. */
  isFirst: boolean;
  /** Another layer lies on this one, so it can't be used. */
  covered: boolean;
  /** That layer is a page, so this one can't even be seen. */
  hidden: boolean;
  children: ReactNode;
}

export function LayerFrame({ layer, isFirst, covered, hidden, children }: Props) {
  const frame = useRef<HTMLDivElement>(null);
  const { closing, opener, focusVisible } = layer;

  useEffect(() => {
    if (closing) {
      // Older browsers don't know `focusVisible`, and ring even what was tapped when one has typed.
      const options = { preventScroll: true, focusVisible } as FocusOptions;
      if (opener instanceof HTMLElement) opener.focus(options);
      // It may be gone, or on a tab that has been left.
      if (document.activeElement !== opener) focusOn(frame.current!.previousElementSibling);
    } else if (!frame.current?.contains(document.activeElement)) {
      focusOn(frame.current);
    }
  }, [closing, opener, focusVisible]);

  return (
    // A section with a name would keep the page's `main` from the top of the landmarks.
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for fields
    <div
      ref={frame}
      data-layer={layer.kind}
      role="group"
      aria-labelledby={titleOf(layer.id)}
      className={styles[layer.kind]}
      data-closing={closing || undefined}
      data-hidden={hidden || undefined}
      inert={covered || closing}
      aria-hidden={closing || undefined}
      tabIndex={-1}
    >
      <LayerId value={layer.id}>
        <ErrorBoundary onLeave={isFirst ? undefined : () => closeLayer(layer.id)}>
          {children}
        </ErrorBoundary>
      </LayerId>
    </div>
  );
}
