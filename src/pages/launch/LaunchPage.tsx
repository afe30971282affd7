import { useEffect, useState } from 'react';
import { useLayerId } from '../../app/LayerFrame';
import { replacePage } from '../../app/layers';
import { PixelButton } from '../../components/PixelButton';
import { initAppConfig } from '../../services/start';
import { showAgreementDialogIfNeeded } from '../agreements/AgreementDialog';
import styles from './LaunchPage.module.css';
import { Opening } from './Opening';

/** The first page. It goes on once the user has agreed, now or at an earlier start. */
export function LaunchPage() {
  const id = useLayerId();
  const [left, setLeft] = useState(false);

  useEffect(() => {
    (async () => {
      await initAppConfig();
      if (await showAgreementDialogIfNeeded()) {
        replacePage(id, '/ui/ads/openscreenad/OpenScreenAdPage');
      } else {
        // Most browsers close only what a script has opened.
        window.close();
        setLeft(true);
      }
    })();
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
