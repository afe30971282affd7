import { openPage } from '../app/layers';
import { log } from '../platform/log';
import { readPreference, writePreference } from '../platform/preferences';
import { useAppStatus } from './appStatus';
import { setting } from './settings';

const ARMING_MS = 10_000;
const SHORTEST_ABSENCE_S = 5;

/** Ads are off unless the build turns them on, and nobody is asked for one before agreeing. */
export const adsAllowed = (): boolean =>
  setting('ADS') === 'on' && useAppStatus.getState().agreementAccepted;

/** The phone's side of the ads. */
export const loadAdKit = () => import('../platform/standIns/ads');
export type AdKit = Awaited<ReturnType<typeof loadAdKit>>;

/** Ten seconds after someone has come back, the next return may show an ad. */
let resumeAdArmed = false;

async function showActivityAd(location: string): Promise<void> {
  if (!adsAllowed()) return;
  resumeAdArmed = false;
  openPage('/ui/ads/ActivityAdPage', { kit: await loadAdKit(), location });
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

/** One ad of a list that the phone's side has delivered. */
interface AdInfo {
  readonly advert_location: string;
  readonly width: number;
  readonly height: number;
  readonly [detail: string]: unknown;
}

/** Every ad of this run, by its place in the app. Only real ads need it, not their placeholders. */
export const adInfoByLocation = new Map<string, AdInfo[]>();

/** Takes over a new ad list, and keeps its splash ad for the phone's side at the next start. */
export function parseAdInfoResponse(text: string): void {
  log(`formatAdInfoAAAA: ${text}`);
  let splash = '';
  for (const item of JSON.parse(text) as Record<string, unknown>[]) {
    const advert_location = `${item.advert_location}`;
    const ad = { ...item };
    if (advert_location === 'open') {
      if (!Number(ad.width)) ad.width = '1242';
      if (!Number(ad.height)) ad.height = '1863';
      splash = JSON.stringify(ad);
    }
    const [width, height] = [Number(ad.width ?? 0), Number(ad.height ?? 0)];
    const known = adInfoByLocation.get(advert_location) ?? [];
    adInfoByLocation.set(advert_location, [...known, { ...ad, advert_location, width, height }]);
  }
  writePreference('openscreenad', splash);
}
