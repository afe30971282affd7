import { log } from '../platform/log';
import { pause } from '../platform/pause';
import { androidBridge } from '../platform/standIns/phone';
import { type AdKit, adsAllowed, loadAdKit } from './ads';
import { appModel } from './appModel';
import { attempt } from './attempt';
import { startKits, waitForAnalyticsKey } from './consent';
import { whenAdKitAnswers } from './nativeEvents';
import { serverAddress } from './settings';

/** Yields what draws the splash ad, or nothing when there is none to show in time. */
export async function runSplashGate(): Promise<AdKit | undefined> {
  if (!adsAllowed()) return undefined;
  startKits();
  const registered = new Promise<boolean>((resolve) => {
    whenAdKitAnswers(resolve);
    attempt('The ad kit', async () => {
      const hostUrl = `${serverAddress('BROWSER_API', '/')}`;
      if (await waitForAnalyticsKey()) await androidBridge.registerTTAdSdk(hostUrl);
      else resolve(false);
    });
  });
  const loaded = loadAdKit().catch(() => undefined);
  const kit = registered.then((ready) => (ready ? loaded : undefined));
  const tooLate = pause(appModel.patience).then(() => 'too late' as const);
  const answer = await Promise.race([kit, tooLate]);
  if (answer !== 'too late') return answer;
  log('API 或 平台通道请求超时自动降级通行');
  return undefined;
}
