import { build, type Rolldown } from 'vite';
import { expect, test, vi } from 'vitest';

test('of all that the building machine knows, only the settings become public', async () => {
  vi.stubEnv('VITE_CHANNEL', 'samsung');
  vi.stubEnv('VITE_QQ_APP_ID_SAMSUNG', 'qq-of-samsung');
  vi.stubEnv('VITE_DATABASE_PASSWORD', 's3cret');
  vi.stubEnv('VITE_APP_KEY_STORE_PASSWORD', 's3cret');
  const { output } = (await build({
    logLevel: 'error',
    build: { ssr: 'src/services/settings.ts', write: false },
  })) as Rolldown.RolldownOutput;
  expect(output[0].code).toContain('qq-of-samsung');
  expect(output[0].code).not.toContain('s3cret');
});
