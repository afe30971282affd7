import { log } from '../platform/log';
import { readPreference, writePreference } from '../platform/preferences';
import { useAppStatus } from './appStatus';
import { setting } from './settings';

const ARMING_MS = 10_000;
const SHORTEST_ABSENCE_S = 5;

/** Ads are off unless the build turns them on, and nobody is asked for one before agreeing. */
export const adsAllowed = (): boolean =>
  setting('ADS') === 'on' && useAppStatus.getState().agreementAccepted;

/** Ten seconds after someone has come back, the next return may show an ad. */
let resumeAdArmed = false;

async function showActivityAd(location: string): Promise<void> {
  if (!adsAllowed()) return;
  resumeAdArmed = false;
  const { showActivityPlaceholder } = await import('../platform/adPlaceholders');
  await showActivityPlaceholder(location);
}

const unixSeconds = () => Math.floor(Date.now() / 1000);

function onAppLifecycleForAds(hidden: boolean): void {
  if (hidden) {
    if (resumeAdArmed) writePreference('AppLifecycleStatePaused', unixSeconds());
    return;
  }
  if (!resumeAdArmed) {
    setTimeout(() => {
      resumeAdArmed = true;
    }, ARMING_MS);
    return;
  }
  const pausedAt = readPreference('AppLifecycleStatePaused') ?? 0;
  writePreference('AppLifecycleStatePaused', 0);
  if (pausedAt > 0 && pausedAt + SHORTEST_ABSENCE_S < unixSeconds()) showActivityAd('activemulti');
}

/** The ads of the main page: one when it opens, and one after a longer absence. */
export function startMainPageAds(): () => void {
  const timer = setTimeout(() => showActivityAd('mainadmulti'), 100);
  const changed = () => onAppLifecycleForAds(document.hidden);
  document.addEventListener('visibilitychange', changed);
  return () => {
    clearTimeout(timer);
    document.removeEventListener('visibilitychange', changed);
  };
}

/** Keeps the splash ad of a new ad list for the phone's side, which shows it at the next start. */
export function parseAdInfoResponse(text: string): void {
  log(`formatAdInfoAAAA: ${text}`);
  const ads: Record<string, unknown>[] = JSON.parse(text);
  const splash = ads.findLast((ad) => ad.advert_location === 'open');
  const size = (value: unknown, usual: string) => (Number(value ?? 0) === 0 ? usual : value);
  writePreference(
    'openscreenad',
    splash
      ? JSON.stringify({
          ...splash,
          width: size(splash.width, '1242'),
          height: size(splash.height, '1863'),
        })
      : '',
  );
}
