import {
  Component,
  createContext,
  type ReactNode,
  Suspense,
  useContext,
  useEffect,
  useRef,
} from 'react';
import { PixelButton } from '../ui/components/PixelButton';
import styles from './LayerFrame.module.css';
import { closeLayer, type Layer } from './layers';

const LayerId = createContext(0);

/** The layer that a component stands in, to close it or to put another page in its place. */
export const useLayerId = (): number => useContext(LayerId);

export function useCloseLayer(): (result?: unknown) => void {
  const id = useLayerId();
  return (result) => closeLayer(id, result);
}

interface Props {
  layer: Layer;
  /** There is nothing below to go back to. */
  isFirst: boolean;
  /** Another layer lies on this one, so it can't be used. */
  covered: boolean;
  /** That layer is a page, so this one can't even be seen. */
  hidden: boolean;
}

export function LayerFrame({ layer, isFirst, covered, hidden }: Props) {
  const frame = useRef<HTMLDivElement>(null);
  const { closing, opener } = layer;

  useEffect(() => {
    if (closing) {
      if (opener instanceof HTMLElement) opener.focus({ preventScroll: true });
    } else if (!frame.current?.contains(document.activeElement)) {
      frame.current?.focus({ preventScroll: true });
    }
  }, [closing, opener]);

  return (
    <div
      ref={frame}
      data-layer={layer.kind}
      className={styles[layer.kind]}
      data-closing={closing || undefined}
      data-hidden={hidden || undefined}
      inert={covered || closing}
      aria-hidden={closing || undefined}
      tabIndex={-1}
    >
      <LayerId value={layer.id}>
        <Shelter onLeave={isFirst ? undefined : () => closeLayer(layer.id)}>
          <Suspense>{layer.content}</Suspense>
        </Shelter>
      </LayerId>
    </div>
  );
}

interface ShelterProps {
  children: ReactNode;
  onLeave?: () => void;
}

/** Without it, one error while rendering would empty the whole app. */
export class Shelter extends Component<ShelterProps, { failed: boolean }> {
  state = { failed: false };
  tries = 0;

  static getDerivedStateFromError() {
    return { failed: true };
  }

  /** A script that didn't come may come now, and a reload would fail while there is no network. */
  openAgain = () => {
    if (this.tries++ < 2) this.setState({ failed: false });
    else location.reload();
  };

  render() {
    const { children, onLeave } = this.props;
    if (!this.state.failed) return children;
    return (
      <div className={styles.failed}>
        <p>哎呀，出错了～</p>
        <PixelButton label="重新打开" onTap={this.openAgain} />
        {onLeave && <PixelButton label="返回" type="secondary" onTap={onLeave} />}
      </div>
    );
  }
}
