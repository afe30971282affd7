import { useCallback } from 'react';
import { useLayerId } from '../../app/LayerFrame';
import { closeLayer } from '../../app/layers';
import type { AdKit } from '../../services/ads';
import { AdView } from './AdView';

interface Props {
  kit: AdKit;
  location: string;
}

/** An ad over the whole app, until it is closed. */
export function ActivityAdPage({ kit, location }: Props) {
  const id = useLayerId();
  const create = useCallback(
    (box: HTMLElement) => kit.createActivityAdView(box, location, () => closeLayer(id)),
    [kit, location, id],
  );
  return <AdView create={create} />;
}
