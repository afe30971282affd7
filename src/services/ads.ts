import { openLayers, openPage } from '../app/layers';
import { pause } from '../platform/pause';
import { usePreferences, writePreference } from '../platform/preferences';
import { agreementAccepted } from './consent';
import { setting } from './settings';

const ARMING_MS = 10_000;
const SHORTEST_ABSENCE_S = 5;
/** An ad that comes later would cover what somebody has begun. */
const PATIENCE_MS = 1000;

/** Ads are off unless the build turns them on, and nobody is asked for one before agreeing. */
export const adsAllowed = (): boolean => setting('ADS') === 'on' && agreementAccepted();

/** The phone's side of the ads. */
export const loadAdKit = () => import('../platform/standIns/ads');
export type AdKit = Awaited<ReturnType<typeof loadAdKit>>;

/** Ten seconds after someone has come back, the next return may show an ad. */
let resumeAdArmed = false;

async function showActivityAd(location: string): Promise<void> {
  if (!adsAllowed()) return;
  resumeAdArmed = false;
  const kit = await Promise.race([loadAdKit(), pause(PATIENCE_MS)]);
  const page = '/ui/ads/ActivityAdPage';
  if (kit && !openLayers().some(({ route }) => route === page)) openPage(page, { kit, location });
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
  const { AppLifecycleStatePaused: pausedAt = 0 } = usePreferences.getState();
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
