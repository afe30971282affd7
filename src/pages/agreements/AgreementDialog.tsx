import { useEffect } from 'react';
import { Answers } from '../../app/Answers';
import { showBottomConfirmDialog } from '../../app/BottomConfirmDialog';
import { popUntil } from '../../app/layers';
import { pushModalDialogRoute } from '../../app/modals';
import { packageInfo } from '../../platform/device';
import { openOutside } from '../../platform/links';
import { usePreferences } from '../../platform/preferences';
import { appModel } from '../../services/appModel';
import { acceptAgreement, agreementAccepted } from '../../services/consent';
import { type SettingName, setting } from '../../services/settings';
import styles from './AgreementDialog.module.css';

const disclosures = [
  '您可以点击隐私政策和用户协议来了解具体的协议内容，在您同意本协议前，在本弹窗中点击这两个协议链接时，会跳转到外部App(浏览器)来加载链接内容，部分厂商手机自带的浏览器可能会涉及到收集AndroidId,MAC,ip信息，BSSID，用于鉴别真机和模拟器，请知悉。',
  '为给您提供发布服务，我们会申请手机存储权限, 用于数据采集存储。',
  '我们会申请相机权限，用于拍立得相机拍照。仅当用户选择点击该功能时，才会申请权限，没使用的时候，不会申请该权限，请放心使用。',
  '我们会申请存储权限，用于保存图片合成、照片相纸、趣味拼图以及拍立得相机生成的图片，仅当用户点击该功能时，才会申请权限，没使用的时候，不会申请该权限，请放心使用。',
  '我们会根据业务场景需要申请系统设备权限收集设备信息、日志信息，其中包括：安卓ID(ANDROIDID)、BSSID、运营商信息，应用列表、移动设备型号、移动设备系统版本、APP版本号、互联网服务提供商、网络状态、IP地址、MAC地址、IMEI、SIM卡IMSI信息、地理位置。用于统计APP的使用情况、定位错误问题和不断提供APP稳定性、安全性。',
  '我们会努力采取各种安全技术保护您的个人信息，未经您的同意，我们不会从第三方获取、共享或对外提供您的信息。',
  '您可以访问、更正、删除您的个人信息，我们也提供注销、投诉、建议方式。',
  '我们可能申请网络权限，用于连接网络获取app应用数据更新，用户登陆注册及提交反馈信息。',
  '我们可能申请录音，用于连接网络获取app应用数据更新，用户登陆注册及提交反馈信息。',
  '我们可能申请存储和相机权限，用于用户使用在线客服咨询时，提交信息，如手机照片或照片时，需要使用此两项权限，仅当用户使用时才会申请权限，请放心使用。',
  '我们集成友盟(Umeng)SDK，用于更快速解决程序bug、优化热点功能以及用户分布、增长和优化，在您同意隐私政策后方可生效，该SDK在使用过程或者后台时，可能会采集应用相关功能使用情况、应用异常信息及手机基本信息(如机型、品牌、设备信息、序列号、ANDROID_ID等)、应用安装列表。',
  '集成穿山甲SDK，用于产品运营策略优化，在您同意隐私政策后方可生效，该SDK在使用过程或者后台时，可能会涉及采集位置信息(MAC)、手机基本信息(如机型、品牌、设备信息、序列号、ANDROID_ID等)、应用安装列表，主要用于识别和统计用户使用情况，优化产品运营策略。在某些情况下该SDK会使用传感器(光线传感器、陀螺仪)，用于用户观看视频时，调整屏幕亮度和操作，详情请在隐私政策查看该SDK的隐私说明。',
  '集成腾讯的微信和QQ SDK，用于登录和分享，在您同意隐私政策后方可生效，该SDK可能会使用您的头像和昵称来完成登录。',
  '如您已阅读并同意政策，请点击“同意”，开始使用我们的产品和服务。上述权限以及摄像头、麦克风、相册、存储空间、 GPS 、日历等敏感权限均不会默认或强制开启收集信息。',
];

/**
 * Asks whoever hasn't agreed yet, and yields whether the app may go on; otherwise the user wants to
 * leave it.
 */
export async function showAgreementDialogIfNeeded(): Promise<boolean> {
  if (agreementAccepted()) return true;
  const goOn = await pushModalDialogRoute<boolean>((close) => <AgreementDialog close={close} />, {
    label: '服务协议和隐私政策',
    backCloses: false,
  });
  return goOn !== false;
}

function AgreementDialog({ close }: { close: (goOn: boolean) => void }) {
  const accepted = usePreferences(agreementAccepted);
  // Here, in another tab, or long ago, as a slow store tells late. Whatever lies on it goes, too.
  useEffect(() => {
    if (accepted) popUntil('/');
  }, [accepted]);
  const showAgreementGate = async () => {
    // This maker's store wants the app to be usable without consent.
    if (appModel.channel === 'samsung') return close(true);
    const read = await showBottomConfirmDialog(
      '您需要同意《用户协议》和《隐私政策》才能继续使用此APP\n如您不同意，很遗憾我们将无法为您继续提供服务',
      { cancel: '退出应用', confirm: '查看协议' },
    );
    if (read === false) close(false);
  };
  return (
    <div className={styles.card}>
      <h1>服务协议和隐私政策</h1>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: so that the keyboard can scroll it */}
      <div className={styles.text} tabIndex={0}>
        <p>
          尊敬的用户您好，欢迎使用{packageInfo.appName}
          ！我们非常重视您的个人隐私和个人信息保护，所以在您使用前，请认真阅读
          <AgreementLink name="USER_AGREEMENT">《用户协议》</AgreementLink>和
          <span className={styles.whole}>
            <AgreementLink name="PRIVACY_POLICY">《隐私政策》</AgreementLink>，
          </span>
          在您阅读及同意所有条款后，方可开始使用本软件。
        </p>
        <p>现向您做如下说明：</p>
        {disclosures.map((text) => (
          <p key={text}>{text}</p>
        ))}
      </div>
      <Answers
        cancel="不同意"
        confirm="同意"
        onCancel={showAgreementGate}
        onConfirm={acceptAgreement}
      />
    </div>
  );
}

/** A title in the middle of a sentence that opens its agreement in the phone's browser. */
export function AgreementLink({ name, children }: { name: SettingName; children: string }) {
  return (
    <button type="button" className={styles.link} onClick={() => openOutside(setting(name))}>
      {children}
    </button>
  );
}
