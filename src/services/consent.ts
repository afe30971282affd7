import { showFailure } from '../app/toast';
import { readDeviceInfo } from '../platform/device';
import { pause } from '../platform/pause';
import { usePreferences, writePreference } from '../platform/preferences';
import { qqKit, wechatKit } from '../platform/standIns/logins';
import { androidBridge } from '../platform/standIns/phone';
import { appModel } from './appModel';
import { useAppStatus } from './appStatus';
import { attempt } from './attempt';
import { setting } from './settings';

/** The user has agreed to the user agreement and the privacy policy, here or in another tab. */
export const agreementAccepted = ({ READ_AGGREMENT } = usePreferences.getState()): boolean =>
  READ_AGGREMENT === true;

/** Delivered by the phone's side, and remembered. */
export const analyticsKey = (): string | undefined => usePreferences.getState().umengKey;

let started = false;

/** Starts, once, what may only begin when the user has agreed. No kit waits for another. */
export async function startKits(delay = 0): Promise<void> {
  if (started) return;
  started = true;
  await pause(delay);
  appModel.deviceInfo = readDeviceInfo();
  attempt('The analytics kit', async () => {
    await androidBridge.initUmeng(setting('ANALYTICS_APP_KEY'));
    await androidBridge.getUmengKey();
  });
  attempt('The QQ kit', async () => {
    const qqInstalled = await qqKit.register(setting('QQ_APP_ID'));
    useAppStatus.setState({ qqInstalled });
  });
  attempt('The WeChat kit', async () => {
    const link = setting('WECHAT_UNIVERSAL_LINK');
    const wechatInstalled = await wechatKit.register(setting('WECHAT_APP_ID'), link);
    useAppStatus.setState({ wechatInstalled });
  });
}

/** The phone's side delivers the key a moment after the user has agreed. */
export async function waitForAnalyticsKey(): Promise<boolean> {
  for (let tries = 0; tries < 20 && !analyticsKey(); tries++) await pause(100);
  return Boolean(analyticsKey());
}

export const acceptAgreement = () => writePreference('READ_AGGREMENT', true);

/** Forgets everything that is stored, in every tab, and starts the app anew. */
export async function withdrawConsent(): Promise<void> {
  const { READ_AGGREMENT } = usePreferences.getState();
  usePreferences.setState({ READ_AGGREMENT: false });
  try {
    await androidBridge.clearApplicationUserData();
  } catch (error) {
    usePreferences.setState({ READ_AGGREMENT });
    showFailure('没能全部清除', error);
  }
}
