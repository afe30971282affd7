import { expect, test, vi } from 'vitest';
import { androidBridge } from '../platform/standIns/phone';
import { initAppConfig } from './start';

test('steps of the start that fail are logged, and the start ends', async () => {
  const lines = vi.spyOn(console, 'log').mockImplementation(() => {}).mock.calls;
  vi.spyOn(androidBridge, 'getAndroidChannel').mockRejectedValue(new Error('no channel'));
  vi.stubGlobal('window', new EventTarget());
  // Without a browser, every step of this start fails.
  await initAppConfig();
  const failed = lines.filter(([line]) => line.includes('failed at the start'));
  expect(failed).toHaveLength(2);
  expect(`${failed}`).toContain('no channel');
});
