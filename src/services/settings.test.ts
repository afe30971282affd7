import { build, type Rolldown } from 'vite';
import { beforeEach, expect, test, vi } from 'vitest';

const buildSettings = () =>
  build({ logLevel: 'error', build: { ssr: 'src/services/settings.ts', write: false } });

beforeEach(() => {
  vi.unstubAllEnvs();
  vi.stubEnv('VITE_CHANNEL', 'samsung');
});

test('of all that the building machine knows, only the settings become public', async () => {
  vi.stubEnv('VITE_QQ_APP_ID_SAMSUNG', 'qq-of-samsung');
  vi.stubEnv('VITE_DATABASE_PASSWORD', 's3cret');
  vi.stubEnv('VITE_APP_KEY_STORE_PASSWORD', 's3cret');
  const { output } = (await buildSettings()) as Rolldown.RolldownOutput;
  expect(output[0].code).toContain('qq-of-samsung');
  expect(output[0].code).not.toContain('s3cret');
});

test.each(['VITE_REQUEST_KEY', 'VITE_APP_KEY_SAMSUNG'])(
  'no app is built with a %s of the wrong length',
  async (name) => {
    vi.stubEnv(name, 'fifteen-letters');
    await expect(buildSettings()).rejects.toThrow(`${name} must be 16 letters`);
  },
);
