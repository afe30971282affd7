import { Page } from '../../app/Page';
import { AgreementRow } from './AgreementRow';
import { MenuCard } from './MenuCard';
import styles from './SettingsPage.module.css';
import { WithdrawRow } from './WithdrawRow';

export function SettingsPage() {
  return (
    <Page title="设置" quiet>
      <div className={styles.content}>
        <MenuCard>
          <AgreementRow name="用户协议" />
          <AgreementRow name="隐私政策" />
          <WithdrawRow />
        </MenuCard>
      </div>
    </Page>
  );
}
