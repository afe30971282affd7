import { readDeviceInfo } from '../platform/device';
import { pause } from '../platform/pause';
import { writePreference } from '../platform/preferences';
import { qqKit, wechatKit } from '../platform/standIns/logins';
import { androidBridge } from '../platform/standIns/phone';
import { appModel } from './appModel';
import { useAppStatus } from './appStatus';
import { attempt } from './attempt';
import { setting } from './settings';

let kits: Promise<void> | undefined;

/** Starts, once, what may only begin when the user has agreed. */
export function startKits(delay = 0): Promise<void> {
  kits ??= attempt('A kit', async () => {
    await pause(delay);
    appModel.deviceInfo = readDeviceInfo();
    await androidBridge.initUmeng(setting('ANALYTICS_APP_KEY'));
    await androidBridge.getUmengKey();
    const link = setting('WECHAT_UNIVERSAL_LINK');
    useAppStatus.setState({
      qqInstalled: await qqKit.register(setting('QQ_APP_ID')),
      wechatInstalled: await wechatKit.register(setting('WECHAT_APP_ID'), link),
    });
  });
  return kits;
}

/** The phone's side delivers the key a moment after the user has agreed. */
export async function waitForAnalyticsKey(): Promise<boolean> {
  for (let tries = 0; tries < 20 && !appModel.analyticsKey; tries++) await pause(100);
  return Boolean(appModel.analyticsKey);
}

/** The user agrees to the user agreement and the privacy policy. */
export function acceptAgreement(): void {
  writePreference('READ_AGGREMENT', true);
  useAppStatus.setState({ agreementAccepted: true });
  startKits(1000);
}

/** Forgets everything that is stored, in every tab, and starts the app anew. */
export async function withdrawConsent(): Promise<void> {
  useAppStatus.setState({ agreementAccepted: false });
  await androidBridge.clearApplicationUserData();
}
