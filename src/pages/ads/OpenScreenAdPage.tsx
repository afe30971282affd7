import { useCallback, useEffect, useRef, useState } from 'react';
import { useLayerId } from '../../app/LayerFrame';
import { closeLayer, replacePage } from '../../app/layers';
import { setting } from '../../services/settings';
import { runSplashGate } from '../../services/start';
import { Opening } from '../launch/Opening';
import styles from './OpenScreenAdPage.module.css';

const PICTURE_MS = 100;

interface Props {
  /** Opened over another page, to which it goes back. */
  needPop?: boolean;
}

/** Stands between the launch and the main page: with a splash ad if there is one to show. */
export function OpenScreenAdPage({ needPop }: Props) {
  const id = useLayerId();
  const [showAd, setShowAd] = useState(false);
  // However often the ad says that it has ended, a page leaves only once.
  const finishOpenScreenAd = useCallback(() => {
    if (needPop) closeLayer(id);
    else replacePage(id, '/ui/MainPage');
  }, [id, needPop]);

  useEffect(() => {
    runSplashGate().then((ready) => {
      if (ready) setShowAd(true);
      else setTimeout(finishOpenScreenAd, PICTURE_MS);
    });
  }, [finishOpenScreenAd]);

  return <Opening>{showAd && <SplashAd onEnd={finishOpenScreenAd} />}</Opening>;
}

function SplashAd({ onEnd }: { onEnd: () => void }) {
  const box = useRef<HTMLDivElement>(null);
  useEffect(() => {
    let remove = () => {};
    let gone = false;
    import('../../platform/standIns/ads').then(({ createSplashAdView }) => {
      if (gone || !box.current) return;
      const place = setting('SPLASH_AD_LOCATION');
      remove = createSplashAdView(box.current, place, (method, { actionType }) => {
        const known = method === 'TTAdViewActions' && actionType !== '';
        if (!known || actionType === 'onAdSkip' || actionType === 'onAdTimeOver') onEnd();
        if (!known) throw new Error(`${method} ${actionType} is not implemented`);
        return 'success';
      });
    }, onEnd);
    return () => {
      gone = true;
      remove();
    };
  }, [onEnd]);
  return <div ref={box} className={styles.ad} />;
}
