import { beforeEach, expect, test, vi } from 'vitest';
import { usePreferences } from '../platform/preferences';
import { androidBridge } from '../platform/standIns/phone';
import { appModel } from './appModel';
import { handleNativeEvent } from './nativeEvents';
import { runSplashGate } from './splashGate';

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubEnv('VITE_ADS', 'on');
  vi.stubGlobal('navigator', { userAgent: '' });
  vi.stubGlobal('location', new URL('http://localhost/'));
  vi.spyOn(console, 'log').mockImplementation(() => {});
  usePreferences.setState({ READ_AGGREMENT: true });
  // The start has used up the rest.
  appModel.patience = 2500;
});

test.each([
  ['the ad kit is ready', 'key', 'advertLibSuccess', true, 0],
  ['the ad kit fails', 'key', 'advertLibError', false, 0],
  ['the ad kit is silent', 'key', '', false, 2500],
  ['the phone delivers no key', undefined, 'advertLibSuccess', false, 2000],
])('the splash gate opens when %s', async (_, umengKey, event, ready, longest) => {
  vi.spyOn(androidBridge, 'registerTTAdSdk').mockImplementation(async () =>
    handleNativeEvent(event),
  );
  usePreferences.setState({ umengKey });
  const gate = runSplashGate();
  await vi.advanceTimersByTimeAsync(longest);
  expect((await gate) !== undefined).toBe(ready);
});

test('without ads the splash gate asks nobody', async () => {
  vi.stubEnv('VITE_ADS', '');
  const register = vi.spyOn(androidBridge, 'registerTTAdSdk').mockClear();
  expect(await runSplashGate()).toBeUndefined();
  expect(register).not.toHaveBeenCalled();
});
