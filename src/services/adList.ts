import { log } from '../platform/log';
import { writePreference } from '../platform/preferences';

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
