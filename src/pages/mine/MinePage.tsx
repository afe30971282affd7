import { useState } from 'react';
import { askBelow } from '../../app/BottomConfirmDialog';
import { openPage } from '../../app/layers';
import { Icon, type IconName } from '../../components/Icon';
import { Progress } from '../../components/Progress';
import { inPhrases } from '../../components/phrases';
import { packageInfo } from '../../platform/device';
import { logIn, useLogin } from '../../services/account';
import { useAppStatus } from '../../services/appStatus';
import { useUserState } from '../../services/user';
import { AgreementRow } from './AgreementRow';
import { useLongPress } from './longPress';
import { MenuCard } from './MenuCard';
import { MenuRow } from './MenuRow';
import styles from './MinePage.module.css';
import { WithdrawRow } from './WithdrawRow';

/** The "我的" tab: who is using the app, their works and favourites, and the menu. */
export function MinePage() {
  return (
    <div className={styles.page}>
      <header className={styles.header}>
        <h1>我的</h1>
        <p>{packageInfo.appName} · 画出你的拼豆世界</p>
      </header>
      <div className={styles.content}>
        <UserCard />
        <Entry
          icon="palette"
          title="我的作品"
          subtitle="查看保存的全部拼豆作品"
          onTap={() => openPage('/ui/works/WorksListPage')}
        />
        <Entry
          icon="favorite"
          title="我的收藏"
          subtitle="收藏的拼豆模板都在这里"
          onTap={() => openPage('/ui/templates/FavouritesPage')}
        />
        <MenuCard>
          <MenuRow
            icon="outlined/info"
            label="关于我们"
            onTap={() => openPage('/ui/mine/AboutPage')}
          />
          <MenuRow
            icon="outlined/settings"
            label="设置"
            onTap={() => openPage('/ui/mine/SettingsPage')}
          />
          <MenuRow
            icon="outlined/feedback"
            label="意见反馈"
            onTap={() => openPage('/ui/mine/FeedbackPage')}
          />
          <AgreementRow name="用户协议" />
          <AgreementRow name="隐私政策" />
          <AgreementRow name="个人信息收集清单" />
          <AgreementRow name="第三方信息共享清单" />
          <WithdrawRow />
        </MenuCard>
      </div>
    </div>
  );
}

/** What guests are called, and accounts without a nickname. */
const NAMELESS = 'Tessivo';

function UserCard() {
  const user = useUserState((state) => state.currentUser);
  const needsLogin = user?.userType === -1;
  const loggingIn = useLogin(({ underWay }) => underWay !== undefined);
  const longPress = useLongPress(() => {
    if (useAppStatus.getState().underReview) logIn('test', askBelow);
  });
  const Card = needsLogin ? 'button' : 'div';
  return (
    <Card
      className={styles.card}
      {...longPress}
      onClick={() => needsLogin && !loggingIn && openPage('/ui/mine/LoginPage')}
    >
      <Avatar key={user?.avatar} address={user?.avatar} />
      <span className={styles.text}>
        <b className={styles.name}>{(!needsLogin && user?.nickname) || NAMELESS}</b>
        <small>
          {inPhrases(needsLogin ? '点击登录，解锁更多创作功能' : '欢迎回来，继续创作吧')}
        </small>
      </span>
      {loggingIn ? (
        <Progress small label="正在登录" />
      ) : (
        needsLogin && <Icon name="round/chevron_right" size={24} color="var(--mauve)" />
      )}
    </Card>
  );
}

function Avatar({ address }: { address?: string }) {
  const [failed, setFailed] = useState(false);
  return (
    <span className={styles.avatar}>
      {address && !failed ? (
        <img src={address} alt="" onError={() => setFailed(true)} />
      ) : (
        <Icon name="auto_awesome" size={26} color="white" />
      )}
    </span>
  );
}

interface EntryProps {
  icon: IconName;
  title: string;
  subtitle: string;
  onTap: () => void;
}

function Entry({ icon, title, subtitle, onTap }: EntryProps) {
  return (
    <button type="button" className={styles.card} onClick={onTap}>
      <span className={styles.tile}>
        <Icon name={icon} size={22} />
      </span>
      <span className={styles.text}>
        <b>{title}</b>
        <small>{subtitle}</small>
      </span>
      <Icon name="round/chevron_right" size={24} color="var(--mauve)" />
    </button>
  );
}
