/*
 * Checks the cipher against Node's own AES, then reads texts back and feeds it damaged ones.
 */
import { createDecipheriv } from 'node:crypto';
import { expect, test } from 'vitest';
import { decipherResponseText, encipher } from './cipher';

/**
 * Sixteen ASCII letters make the 16 bytes that AES-128 needs.
 */
const key = 'sixteen letters!';

test('another implementation of the cipher reads what we write', () => {
  const text = '{"名":"拼豆","x":"0123456789abcdef"}';
  const other = createDecipheriv('aes-128-ecb', key, null);
  const secret = encipher(text, key);
  expect(other.update(secret, 'base64', 'utf8') + other.final('utf8')).toBe(text);
  // ECB takes no initial vector, so equal text and key give equal output.
  expect(encipher(text, key)).toBe(secret);
});

test.each([
  ['{"id":7}', { id: 7 }],
  ['true', true],
  ['不是 JSON', '不是 JSON'],
  ['', ''],
])('%j is read back as its value', (text, value) => {
  expect(decipherResponseText(encipher(text, key), key)).toEqual(value);
});

test('an empty text stays empty', () => {
  expect(decipherResponseText('', key)).toBe('');
});

const whole = encipher('{"id":7,"nickname":"小豆"}', key);
test.each([
  ['rubbish', '<html>502 Bad Gateway</html>'],
  ['half a text', whole.slice(0, 20)],
  ['a text under another key', encipher('{"id":7}', 'another key 1234')],
])('%s is refused', (_, text) => {
  expect(() => decipherResponseText(text, key)).toThrow();
});
