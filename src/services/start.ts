import { loadTheRest } from '../app/loadOnce';
import { finishClearing } from '../platform/appData';
import { readDeviceInfo } from '../platform/device';
import { log } from '../platform/log';
import { pause } from '../platform/pause';
import {
  openPreferences,
  readPreference,
  watchPreference,
  writePreference,
} from '../platform/preferences';
import { qqKit, wechatKit } from '../platform/standIns/logins';
import { androidBridge } from '../platform/standIns/phone';
import { type AdKit, adsAllowed, loadAdKit, parseAdInfoResponse, startMainPageAds } from './ads';
import { appModel } from './appModel';
import { useAppStatus } from './appStatus';
import { serverAddress, setting } from './settings';

/** How long the start waits for anything, at most. */
const PATIENCE_MS = 3000;

/** A step of the start that fails is logged, and the start goes on. */
async function attempt(name: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    log(`${name} failed at the start: ${error}`);
  }
}

let adKitAnswered = (_ready: boolean) => {};

function handleNativeEvent(name: string, argument?: string): void {
  log(`${name}\n${name === 'getUmengKeyResult' ? '***' : argument}`);
  switch (name) {
    case 'getUmengKeyResult':
      appModel.analyticsKey = argument;
      if (argument !== undefined) writePreference('umengKey', argument);
      break;
    case 'advertLibSuccess':
      adKitAnswered(true);
      break;
    case 'advertLibError':
    case 'getAdvertListError':
      adKitAnswered(false);
      break;
    case 'getAdList':
      attempt('The ad list', () => parseAdInfoResponse(argument ?? '[]'));
      break;
    case 'getDensityResult':
      break;
    default:
      throw new Error(`${name} is not implemented`);
  }
}

let configured: Promise<void> | undefined;

/**
 * Prepares what the consent gate and the first page need, without waiting for any server. Whatever
 * else there is to start waits until that page is there.
 */
export function initAppConfig(): Promise<void> {
  configured ??= (async () => {
    await attempt('The channel', async () => {
      androidBridge.listen(handleNativeEvent);
      appModel.channel = await androidBridge.getAndroidChannel();
    });
    const opened = attempt('The preferences', async () => {
      await openPreferences();
      if (readPreference('clearing')) await finishClearing();
    });
    await Promise.race([opened, pause(PATIENCE_MS)]);
    appModel.analyticsKey ??= readPreference('umengKey');
    watchPreference('umengKey', (key) => {
      appModel.analyticsKey ??= key;
    });
    useAppStatus.setState({ agreementAccepted: readPreference('READ_AGGREMENT') ?? false });
    watchPreference('READ_AGGREMENT', (accepted = false) => {
      useAppStatus.setState({ agreementAccepted: accepted });
      if (accepted) startKits();
    });
  })();
  return configured;
}

let kits: Promise<void> | undefined;

/** Starts, once, what may only begin when the user has agreed. */
function startKits(delay = 0): Promise<void> {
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

/** The phone's side delivers the key a moment after the user has agreed. */
async function waitForAnalyticsKey(): Promise<boolean> {
  for (let tries = 0; tries < 20 && !appModel.analyticsKey; tries++) await pause(100);
  return Boolean(appModel.analyticsKey);
}

/** Yields what draws the splash ad, or nothing when there is none to show within 3 s. */
export async function runSplashGate(): Promise<AdKit | undefined> {
  if (!adsAllowed()) return undefined;
  startKits();
  const registered = new Promise<boolean>((resolve) => {
    adKitAnswered = resolve;
  });
  attempt('The ad kit', async () => {
    const hostUrl = `${serverAddress('BROWSER_API', '/')}`;
    if (await waitForAnalyticsKey()) await androidBridge.registerTTAdSdk(hostUrl);
    else adKitAnswered(false);
  });
  const loaded = loadAdKit().catch(() => undefined);
  const kit = registered.then((ready) => (ready ? loaded : undefined));
  const answer = await Promise.race([kit, pause(PATIENCE_MS).then(() => 'too late' as const)]);
  if (answer !== 'too late') return answer;
  log('API 或 平台通道请求超时自动降级通行');
  return undefined;
}

/** Starts what the first tab doesn't wait for: the account, remote settings and ads. */
export function startBesideMainPage(): () => void {
  const startRest = async () => {
    // The page is to be seen first.
    await pause(100);
    if (useAppStatus.getState().agreementAccepted) startKits();
    attempt('The density', androidBridge.getDensity);
    attempt('The copy for offline use', async () => {
      await loadTheRest();
      if (import.meta.env.PROD) await navigator.serviceWorker?.register('/sw.js');
    });
    // One question at a time: a silent server would keep the connections that the user needs.
    await attempt('The account', async () => (await import('./account')).startAccount());
    attempt('The remote settings', async () => {
      await waitForAnalyticsKey();
      const remoteSettings = await (await import('./serverCalls')).fetchAppSet();
      if (remoteSettings) useAppStatus.setState({ remoteSettings });
    });
  };
  startRest();
  return startMainPageAds();
}
