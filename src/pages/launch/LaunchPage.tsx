import { useEffect, useState } from 'react';
import { useLayerId } from '../../app/LayerFrame';
import { replacePage } from '../../app/layers';
import { loadOnce } from '../../app/loadOnce';
import { PixelButton } from '../../components/PixelButton';
import { isForgetful } from '../../platform/device';
import { pause } from '../../platform/pause';
import { adsAllowed } from '../../services/ads';
import { attempt } from '../../services/attempt';
import { agreementAccepted } from '../../services/consent';
import { showAgreementDialogIfNeeded } from '../agreements/AgreementDialog';
import styles from './LaunchPage.module.css';
import { Opening } from './Opening';

const loadWarning = loadOnce(() => import('../../app/forgetting'));

const PATIENCE_MS = 3000;

/** A silent line holds nobody up: whoever saves a picture hears of it again. */
async function warn(): Promise<void> {
  const warning = await Promise.race([loadWarning(), pause(PATIENCE_MS)]);
  await warning?.warnOfForgetting();
}

/** Where the app goes once nothing more is to be asked. */
const afterConsent = () =>
  adsAllowed() ? '/ui/ads/openscreenad/OpenScreenAdPage' : '/ui/MainPage';

/** The page that the app begins with: whoever has agreed before needn't see this one. */
export const firstPage = () => (agreementAccepted() ? afterConsent() : '/');

/** Asks whoever hasn't agreed yet. */
export function LaunchPage() {
  const id = useLayerId();
  const [left, setLeft] = useState(false);

  useEffect(() => {
    showAgreementDialogIfNeeded().then(async (goOn) => {
      if (goOn) {
        if (isForgetful()) await attempt('The warning', warn);
        return replacePage(id, afterConsent());
      }
      // Most browsers close only what a script has opened.
      window.close();
      setLeft(true);
    });
  }, [id]);

  return <Opening>{left && <Farewell />}</Opening>;
}

function Farewell() {
  return (
    <div className={styles.farewell}>
      <h1>下次再见～</h1>
      <p>现在可以关闭这个页面了</p>
      <PixelButton label="重新打开" onTap={() => location.reload()} />
    </div>
  );
}
