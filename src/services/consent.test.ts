/*
 * Checks that startKits registers both log-in kits without waiting for the analytics.
 */
import { expect, test, vi } from 'vitest';
import { androidBridge } from '../platform/standIns/phone';
import { useAppStatus } from './appStatus';
import { startKits } from './consent';

test('the log-ins are there also when the analytics say nothing', async () => {
  vi.stubGlobal('navigator', { userAgent: '' });
  // This promise never settles, so awaiting it before the other kits would hang the start.
  vi.spyOn(androidBridge, 'initUmeng').mockReturnValue(new Promise(() => {}));
  await startKits();
  await vi.waitFor(() =>
    expect(useAppStatus.getState()).toMatchObject({ qqInstalled: true, wechatInstalled: true }),
  );
});
