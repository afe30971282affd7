import appIcon from '../../../assets/app_icon.png';
import { Page } from '../../app/Page';
import { packageInfo } from '../../platform/device';
import { openOutside } from '../../platform/links';
import { useAppStatus } from '../../services/appStatus';
import { setting } from '../../services/settings';
import styles from './AboutPage.module.css';
import { AgreementRow } from './AgreementRow';
import { MenuCard } from './MenuCard';

export function AboutPage() {
  return (
    <Page title="关于我们" quiet>
      <div className={styles.about}>
        <img src={appIcon} alt="" />
        <h2>{packageInfo.appName}</h2>
        <span className={styles.version}>v {packageInfo.version}</span>
        <FilingNumber />
      </div>
      <MenuCard>
        <AgreementRow small name="隐私政策" />
        <AgreementRow small name="用户协议" />
        <AgreementRow small name="个人信息收集清单" />
        <AgreementRow small name="第三方信息共享清单" />
      </MenuCard>
    </Page>
  );
}

/** The number under which the app is filed, as soon as the server has told it. */
function FilingNumber() {
  const { F_BeianCode: code, F_BeianUrl: page } =
    useAppStatus((state) => state.remoteSettings) ?? {};
  if (!code) return null;
  return (
    <button
      type="button"
      className={styles.filing}
      onClick={() => openOutside(page || setting('FILING_SITE'))}
    >
      ICP备案号：{code} &gt;
    </button>
  );
}
