import { useState } from 'react';
import qqPicture from '../../../assets/images/ic_wd_dl_qq.webp';
import wechatPicture from '../../../assets/images/ic_wd_dl_wx.webp';
import { askBelow } from '../../app/BottomConfirmDialog';
import { useBackCloses, useCloseLayer, useTitleId } from '../../app/LayerFrame';
import { showToast } from '../../app/toast';
import { Icon } from '../../components/Icon';
import { Progress } from '../../components/Progress';
import { type LoginKind, logIn, useLogin } from '../../services/account';
import { useAppStatus } from '../../services/appStatus';
import { AgreementLink } from '../agreements/AgreementDialog';
import styles from './LoginPage.module.css';
import { useLongPress } from './longPress';

interface Props {
  /** False where nobody may go on without a log-in: only a server may want that. */
  canBack?: boolean;
}

export function LoginPage({ canBack = true }: Props) {
  useBackCloses(canBack);
  const close = useCloseLayer();
  const [agreed, setAgreed] = useState(false);
  const { wechatInstalled, qqInstalled } = useAppStatus();
  const { underWay } = useLogin();

  /** The page closes however the log-in ends, and stays when there was none. */
  const logInAndClose = async (kind: LoginKind) => {
    if ((await logIn(kind, askBelow)) !== undefined) close();
  };
  const logInWith = (kind: LoginKind) => {
    if (agreed) logInAndClose(kind);
    else showToast('请阅读并同意《用户协议》和《隐私政策》', true);
  };
  const longPress = useLongPress(() => {
    if (useAppStatus.getState().underReview) logInAndClose('test');
  });

  return (
    <div className={styles.page}>
      {canBack && (
        <button type="button" className={styles.skip} onClick={close}>
          跳过
        </button>
      )}
      <header className={styles.heading}>
        <Icon name="favorite" size={40} color="var(--rose)" />
        <h1 id={useTitleId()}>欢迎登录</h1>
        <p>登录后解锁更多创作功能</p>
      </header>
      <div className={styles.circle} {...longPress}>
        {underWay === 'test' ? (
          <Progress label="正在登录" />
        ) : (
          <Icon name="auto_awesome" size={44} color="white" />
        )}
      </div>
      <main className={styles.choices}>
        {wechatInstalled && (
          <WideSignInButton
            kind="wechat"
            picture={wechatPicture}
            label="微信登录"
            fill="241 252 248"
            accent="9 187 7"
            onTap={logInWith}
          />
        )}
        {qqInstalled && (
          <WideSignInButton
            kind="qq"
            picture={qqPicture}
            label="QQ登录"
            fill="202 236 255"
            accent="76 175 233"
            onTap={logInWith}
          />
        )}
      </main>
      <footer className={styles.agreement}>
        <label>
          <input
            type="checkbox"
            aria-label="我已阅读并同意《用户协议》和《隐私政策》"
            checked={agreed}
            onChange={(event) => setAgreed(event.target.checked)}
          />
          我已阅读并同意
          <AgreementLink name="USER_AGREEMENT">《用户协议》</AgreementLink>和
          <AgreementLink name="PRIVACY_POLICY">《隐私政策》</AgreementLink>
        </label>
      </footer>
    </div>
  );
}

interface SignInProps {
  kind: LoginKind;
  picture: string;
  label: string;
  fill: string;
  accent: string;
  onTap: (kind: LoginKind) => void;
}

function WideSignInButton({ kind, picture, label, fill, accent, onTap }: SignInProps) {
  const { underWay } = useLogin();
  return (
    <button
      type="button"
      className={styles.signIn}
      style={{ '--tint': fill, '--accent': accent }}
      disabled={underWay !== undefined}
      aria-busy={underWay === kind}
      onClick={() => onTap(kind)}
    >
      {underWay === kind ? (
        <Progress small label="正在登录" />
      ) : (
        <img src={picture} width={24} height={24} alt="" />
      )}
      <span>{label}</span>
    </button>
  );
}
