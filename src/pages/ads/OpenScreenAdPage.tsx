import { useCallback, useEffect, useState } from 'react';
import { useLayerId } from '../../app/LayerFrame';
import { closeLayer, replacePage } from '../../app/layers';
import type { AdKit } from '../../services/ads';
import { setting } from '../../services/settings';
import { runSplashGate } from '../../services/splashGate';
import { Opening } from '../launch/Opening';
import { AdView } from './AdView';

/** Longer than any splash ad lasts that ends by itself. */
const LONGEST_AD_MS = 10_000;

interface Props {
  /** Opened over another page, to which it goes back: only the phone's side may want that. */
  needPop?: boolean;
}

/** Stands between the launch and the main page: with a splash ad if there is one to show. */
export function OpenScreenAdPage({ needPop }: Props) {
  const id = useLayerId();
  const [kit, setKit] = useState<AdKit>();
  // However often the ad says that it has ended, a page leaves only once.
  const finishOpenScreenAd = useCallback(() => {
    if (needPop) closeLayer(id);
    else replacePage(id, '/ui/MainPage');
  }, [id, needPop]);

  useEffect(() => {
    runSplashGate().then((kit) => (kit ? setKit(kit) : finishOpenScreenAd()));
  }, [finishOpenScreenAd]);

  useEffect(() => {
    if (!kit) return;
    const timer = setTimeout(finishOpenScreenAd, LONGEST_AD_MS);
    return () => clearTimeout(timer);
  }, [kit, finishOpenScreenAd]);

  const createAd = useCallback(
    (box: HTMLElement) =>
      kit!.createSplashAdView(box, setting('SPLASH_AD_LOCATION'), (method, { actionType }) => {
        const known = method === 'TTAdViewActions' && actionType !== '';
        const ended = actionType === 'onAdSkip' || actionType === 'onAdTimeOver';
        if (!known || ended) finishOpenScreenAd();
        if (!known) throw new Error(`${method} ${actionType} is not implemented`);
        return 'success';
      }),
    [kit, finishOpenScreenAd],
  );
  return <Opening>{kit && <AdView create={createAd} leave={finishOpenScreenAd} />}</Opening>;
}
