import { Suspense, useEffect } from 'react';
import { Progress } from '../components/Progress';
import { LayerFrame } from './LayerFrame';
import { type Layer, useLayers } from './layers';
import { loadTheRest } from './loadOnce';
import { Page } from './Page';
import styles from './Root.module.css';
import { ToastHost } from './ToastHost';

/** The app's column: it fills a phone and stands in the middle of a wide screen. */
export function AppRoot() {
  const layers = useLayers((state) => state.layers);
  useEffect(() => {
    loadTheRest();
  }, []);
  const above = (layer: Layer) =>
    layers.slice(layers.indexOf(layer) + 1).filter((each) => !each.closing);
  return (
    <div className={styles.column}>
      <div className={styles.layers}>
        {layers.map((layer, depth) => (
          <LayerFrame
            key={layer.id}
            layer={layer}
            isFirst={depth === 0}
            covered={above(layer).length > 0}
            hidden={above(layer).some((each) => each.kind === 'page')}
          >
            <Suspense fallback={<ComingPage />}>{layer.content}</Suspense>
          </LayerFrame>
        ))}
      </div>
      <ToastHost />
    </div>
  );
}

/** Stands in for a page whose script is on its way, and can be closed as any other. */
function ComingPage() {
  return (
    <Page title="" quiet>
      <Progress label="正在打开" />
    </Page>
  );
}
