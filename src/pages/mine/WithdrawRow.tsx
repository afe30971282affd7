import { showConfirmDialog } from '../../app/ConfirmDialog';
import { withdrawConsent } from '../../services/consent';
import { MenuRow } from './MenuRow';

async function askToWithdraw(): Promise<void> {
  const sure = await showConfirmDialog({
    title: '撤回隐私政策',
    message:
      '作品、画布上的图案、收藏和登录信息会全部清除，且无法恢复。撤回后您将无法使用部分功能，是否确定撤回?',
    icon: 'outlined/privacy_tip',
    confirmLabel: '确定撤回',
  });
  if (sure) await withdrawConsent();
}

/** The menu line that takes back the consent to the agreements, and with it all that is stored. */
export function WithdrawRow() {
  return <MenuRow icon="undo" label="撤回同意隐私政策" onTap={askToWithdraw} />;
}
