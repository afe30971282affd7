import { openPage } from '../../app/layers';
import type { IconName } from '../../components/Icon';
import { type SettingName, setting } from '../../services/settings';
import { MenuRow } from './MenuRow';

const agreements = {
  用户协议: { icon: 'outlined/description', address: 'USER_AGREEMENT' },
  隐私政策: { icon: 'outlined/privacy_tip', address: 'PRIVACY_POLICY' },
  个人信息收集清单: { icon: 'list_alt', address: 'COLLECTION_LIST' },
  第三方信息共享清单: { icon: 'outlined/share', address: 'SHARING_LIST' },
} satisfies Record<string, { icon: IconName; address: SettingName }>;

interface Props {
  name: keyof typeof agreements;
  small?: boolean;
}

/** A menu line that opens one of the agreements inside the app. */
export function AgreementRow({ name, small }: Props) {
  const { icon, address } = agreements[name];
  const open = () => {
    const url = setting(address);
    if (url !== '') openPage('/ui/common/SimpleWebViewPage', { title: name, url });
  };
  return <MenuRow icon={icon} label={name} small={small} onTap={open} />;
}
