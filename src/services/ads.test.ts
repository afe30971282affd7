/*
 * Drives the main page's ads with a fake clock and a fake document, and records opened pages in
 * one array. The ad module is loaded once for all tests, and resumeAdArmed also outlives a test,
 * so the order of the tests matters. The last test checks how an ad list is parsed and stored.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { pause } from '../platform/pause';
import { usePreferences } from '../platform/preferences';
import { adInfoByLocation, parseAdInfoResponse } from './adList';
import { startMainPageAds } from './ads';

const open: { route: string; location: string }[] = [];
const closeAd = () => open.pop()?.location;

// It takes its time, the first time.
vi.mock('../platform/standIns/ads', async () => {
  // The first test meets these nine seconds: its ad is due at 0.1 s, and patience ends at 1.1 s.
  // Later tests find the module loaded.
  await pause(9000);
  return {};
});
vi.mock('../app/layers', () => ({
  openLayers: () => open,
  openPage: (route: string, { location }: { location: string }) => open.push({ route, location }),
}));

const page = Object.assign(new EventTarget(), { hidden: false });
const turn = (hidden: boolean) => {
  // Set before the event, because the listener reads document.hidden.
  page.hidden = hidden;
  page.dispatchEvent(new Event('visibilitychange'));
};
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
async function leaveFor(seconds: number): Promise<void> {
  turn(true);
  await wait(seconds);
  turn(false);
  await wait(1);
}

beforeEach(() => {
  vi.useFakeTimers({ now: 1_800_000_000_000 });
  vi.stubGlobal('document', page);
  vi.stubEnv('VITE_ADS', 'on');
  vi.spyOn(console, 'log').mockImplementation(() => {});
  usePreferences.setState({ READ_AGGREMENT: true });
  // Emptied in place, since the mocked layers hold this same array.
  open.length = 0;
});

test('no ad that comes when someone has begun something', async () => {
  const stop = startMainPageAds();
  await wait(10);
  expect(open).toEqual([]);
  stop();
});

test('one ad when the main page opens, and one after a longer absence', async () => {
  const stop = startMainPageAds();
  await wait(1);
  expect(closeAd()).toBe('mainadmulti');
  // However long, this absence shows nothing: the return only starts the ten seconds of arming.
  await leaveFor(60);
  await wait(10);
  // Away from second 72 to 77: 72 + 5 < 77 is false, so exactly five seconds are too short. The
  // next absence, 78 to 84, passes.
  await leaveFor(5);
  expect(closeAd()).toBeUndefined();
  await leaveFor(6);
  expect(closeAd()).toBe('activemulti');
  await leaveFor(6);
  expect(closeAd()).toBeUndefined();
  await wait(10);
  await leaveFor(6);
  expect(closeAd()).toBe('activemulti');
  stop();
});

test.each([
  ['before the user has agreed', 'on', false],
  ['when they are off', '', true],
])('no ad %s', async (_, ads, READ_AGGREMENT) => {
  vi.stubEnv('VITE_ADS', ads);
  usePreferences.setState({ READ_AGGREMENT });
  const stop = startMainPageAds();
  // This return starts the arming, so the absence of 60 seconds would bring an ad if ads were
  // allowed.
  await leaveFor(1);
  await wait(10);
  await leaveFor(60);
  expect(open).toEqual([]);
  stop();
});

test('no ad over another one', async () => {
  const stop = startMainPageAds();
  await leaveFor(1);
  await wait(10);
  // Long enough for an ad, but the first one was never closed, and showActivityAd opens no second
  // page of that route.
  await leaveFor(60);
  expect(open).toHaveLength(1);
  stop();
});

test('keeps the splash ad of a list, with the usual size where it has none', () => {
  // A width of "0" counts as missing and becomes 1242, while 900 stays. The preference keeps
  // strings, the map numbers.
  parseAdInfoResponse('[{"advert_location":"open","aid":"7","width":"0","height":"900"}]');
  const splash = { advert_location: 'open', aid: '7', width: '1242', height: '900' };
  expect(JSON.parse(usePreferences.getState().openscreenad!)).toEqual(splash);
  expect(adInfoByLocation.get('open')).toEqual([{ ...splash, width: 1242, height: 900 }]);
  parseAdInfoResponse('[{"advert_location":"mainadmulti"}]');
  expect(usePreferences.getState().openscreenad).toBe('');
});
