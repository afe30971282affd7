import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { androidBridge } from '../platform/standIns/phone';
import { appModel } from './appModel';
import { useAppStatus } from './appStatus';
import { initAppConfig, runSplashGate } from './start';

const lines = vi.spyOn(console, 'log').mockImplementation(() => {}).mock.calls;
let tellApp: Parameters<typeof androidBridge.listen>[0];

// Without a browser, every step of this start fails.
beforeAll(async () => {
  vi.spyOn(androidBridge, 'listen').mockImplementation((handler) => {
    tellApp = handler;
  });
  vi.spyOn(androidBridge, 'getAndroidChannel').mockRejectedValue(new Error('no channel'));
  vi.stubGlobal('window', new EventTarget());
  vi.stubGlobal('location', new URL('http://localhost/'));
  await initAppConfig();
  useAppStatus.setState({ agreementAccepted: true });
});

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubEnv('VITE_ADS', 'on');
});

afterEach(() => vi.unstubAllEnvs());

test('steps of the start that fail are logged, and the start ends', () => {
  const failed = lines.filter(([line]) => line.includes('failed at the start'));
  expect(failed).toHaveLength(2);
  expect(`${failed}`).toContain('no channel');
});

test.each([
  ['the ad kit is ready', 'key', 'advertLibSuccess', true, 0],
  ['the ad kit fails', 'key', 'advertLibError', false, 0],
  ['the ad kit is silent', 'key', '', false, 3000],
  ['the phone delivers no key', undefined, 'advertLibSuccess', false, 2000],
])('the splash gate opens when %s', async (_, analyticsKey, event, ready, longest) => {
  vi.spyOn(androidBridge, 'registerTTAdSdk').mockImplementation(async () => tellApp(event));
  appModel.analyticsKey = analyticsKey;
  const gate = runSplashGate();
  await vi.advanceTimersByTimeAsync(longest);
  expect((await gate) !== undefined).toBe(ready);
});

test('an event that the app does not know is no success', () => {
  expect(() => tellApp('paid')).toThrow('paid');
});

test('without ads the splash gate asks nobody', async () => {
  vi.stubEnv('VITE_ADS', '');
  const register = vi.spyOn(androidBridge, 'registerTTAdSdk').mockClear();
  expect(await runSplashGate()).toBeUndefined();
  expect(register).not.toHaveBeenCalled();
});
