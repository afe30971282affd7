import { expect, test } from 'vitest';
import { encipher } from '../src/services/cipher';
import { setting } from '../src/services/settings';
import { services } from './services';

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
  const body = 'a'.repeat(1_000_000);
  const answer = await services.request('/commonpay/personal/login', { method: 'POST', body });
  expect(answer.status).toBe(413);
});
