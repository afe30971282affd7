import { useCallback, useEffect } from 'react';
import { useCloseLayer } from '../../app/LayerFrame';
import type { AdKit } from '../../services/ads';
import { AdView } from './AdView';

interface Props {
  kit: AdKit;
  location: string;
}

/** An ad over the whole app, until it is closed. */
export function ActivityAdPage({ kit, location }: Props) {
  const leave = useCloseLayer();
  const create = useCallback(
    (box: HTMLElement) => kit.createActivityAdView(box, location, leave),
    [kit, location, leave],
  );
  useEffect(() => {
    // Browsers pass over history entries that were made without a tap, so the back key would leave the
    // app. Newer ones ask here first.
    const watcher = window.CloseWatcher && new CloseWatcher();
    watcher?.addEventListener('close', leave);
    return () => watcher?.destroy();
  }, [leave]);
  return <AdView create={create} leave={leave} />;
}
