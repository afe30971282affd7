/*
 * Sends requests straight to the `services` routes, with no port opened. Bodies that can't be read
 * must come back as 400 and oversized ones as 413. The last test makes the round trip with the
 * app's own envelope and cipher code, so both sides must agree.
 */
import { expect, test, vi } from 'vitest';
import { appModel } from '../src/services/appModel';
import { decipherResponseText, encipher } from '../src/services/cipher';
import { buildRequestEnvelope } from '../src/services/envelope';
import { setting } from '../src/services/settings';
import { services } from './services';

// The last body does decipher, but to null, which is no Object, so no key counts as fitting.
test.each([
  ['nothing', ''],
  ['rubbish', '<xml>'],
  ['no envelope', '[]'],
  ['an undecipherable one', '{"content":"AAAA"}'],
  ['an empty question', JSON.stringify({ content: encipher('null', setting('REQUEST_KEY')) })],
])('%s is declined', async (_, body) => {
  const answer = await services.request('/commonpay/personal/login', { method: 'POST', body });
  expect(answer.status).toBe(400);
});

test('a question without end is cut off', async () => {
  // Far above the limit of 64 * 1024 = 65,536 bytes.
  const body = 'a'.repeat(1_000_000);
  const answer = await services.request('/commonpay/personal/login', { method: 'POST', body });
  expect(answer.status).toBe(413);
});

test.each([
  ['/commonpay/personal/login', 'REQUEST_KEY'],
  ['/adclient/ad/list', 'AD_LIST_KEY'],
] as const)('%s speaks with every channel under its own keys', async (path, key) => {
  vi.stubEnv('VITE_REQUEST_KEY_SAMSUNG', 'a-samsung-key-16');
  vi.stubEnv('VITE_AD_LIST_KEY_SAMSUNG', 'samsung-ads-keys');
  for (const channel of ['samsung', '']) {
    appModel.channel = channel;
    const body = JSON.stringify(buildRequestEnvelope({}));
    const ownKey = setting(key);
    // App and server share `appModel` here, so it is cleared first: the channel must come from the
    // question.
    appModel.channel = '';
    const answer = await services.request(path, { method: 'POST', body });
    expect(decipherResponseText((await answer.json()).data, ownKey)).toBeInstanceOf(Object);
  }
});
