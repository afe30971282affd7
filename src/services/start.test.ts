import { beforeEach, expect, test, vi } from 'vitest';

const lines = vi.spyOn(console, 'log').mockImplementation(() => {}).mock.calls;

beforeEach(() => {
  vi.useFakeTimers();
  vi.resetModules();
  vi.stubGlobal('window', new EventTarget());
  lines.length = 0;
});

test.each([
  ['fails', () => Promise.reject(new Error('no channel')), 0, /no channel/],
  ['says nothing', () => new Promise<never>(() => {}), 3000, /^$/],
  ['has no channel', async () => undefined, 0, /^$/],
])('the start ends when the phone %s', async (_, answer, longest, logged) => {
  const { androidBridge } = await import('../platform/standIns/phone');
  const { appModel } = await import('./appModel');
  const { initAppConfig } = await import('./start');
  vi.spyOn(androidBridge, 'getAndroidChannel').mockImplementation(answer);
  // There is no store either, and that is logged.
  const start = initAppConfig();
  await vi.advanceTimersByTimeAsync(longest);
  await start;
  expect(appModel.channel).toBe('');
  expect(appModel.patience).toBe(3000 - longest);
  const failed = lines.map(([line]) => line).filter((line) => line.includes('failed at the start'));
  expect(failed.some((line) => line.startsWith('The preferences'))).toBe(true);
  expect(failed.filter((line) => line.startsWith('The channel')).join()).toMatch(logged);
});
