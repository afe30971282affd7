import { pause } from '../platform/pause';
import { openPreferences, usePreferences } from '../platform/preferences';
import { androidBridge } from '../platform/standIns/phone';
import { startMainPageAds } from './ads';
import { appModel } from './appModel';
import { useAppStatus } from './appStatus';
import { attempt } from './attempt';
import { agreementAccepted, startKits, waitForAnalyticsKey } from './consent';
import { handleNativeEvent } from './nativeEvents';
import { keepOfflineCopy } from './offlineCopy';

let configured: Promise<void> | undefined;

/**
 * Prepares what the consent gate and the first page need, without waiting for any server. Whatever
 * else there is to start waits until that page is there.
 */
export function initAppConfig(): Promise<void> {
  configured ??= (async () => {
    const begin = performance.now();
    const channel = attempt('The channel', async () => {
      androidBridge.listen(handleNativeEvent);
      appModel.channel = (await androidBridge.getAndroidChannel()) ?? '';
    });
    const preferences = attempt('The preferences', openPreferences);
    await Promise.race([Promise.all([channel, preferences]), pause(appModel.patience)]);
    appModel.patience -= performance.now() - begin;
    // Also when another tab has the consent, or a slow store tells of it late.
    usePreferences.subscribe(() => {
      if (agreementAccepted()) startKits(1000);
    });
  })();
  return configured;
}

/** Starts what the first tab doesn't wait for: the account, remote settings and ads. */
export function startBesideMainPage(): () => void {
  const startRest = async () => {
    // The page is to be seen first.
    await pause(100);
    if (agreementAccepted()) startKits();
    attempt('The density', androidBridge.getDensity);
    attempt('The copy for offline use', keepOfflineCopy);
    // Two questions at a time: silent servers would keep the connections that the user needs.
    attempt('The account', async () => (await import('./account')).startAccount());
    attempt('The remote settings', async () => {
      await waitForAnalyticsKey();
      const remoteSettings = await (await import('./serverCalls')).fetchAppSet();
      if (remoteSettings) useAppStatus.setState({ remoteSettings });
    });
  };
  startRest();
  return startMainPageAds();
}
