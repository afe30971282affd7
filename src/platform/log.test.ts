import { expect, test } from 'vitest';
import { strikeOut } from './log';

test.each([
  [
    String.raw`{"id":7,"token":"s3\/cr\"et","nickname":"小豆"}`,
    '{"id":7,"token":***,"nickname":"小豆"}',
  ],
  ['{"mobile":86130,"vip":0}', '{"mobile":***,"vip":0}'],
  ['"{"accessToken":s3cret}" is not valid JSON', '"{"accessToken":***}" is not valid JSON'],
  ['{"status":"200","data":"s3cret=="}', '{"status":"200","data":***}'],
  ['{"nickname":"小豆","openid":"s3cr', '{"nickname":"小豆","openid":***'],
  [String.raw`{"text":"{\"token\":\"s3\\\"cret\"}"}`, String.raw`{"text":"{\"token\":***}"}`],
  [
    'GET /sns/userinfo?access_token=s3cret&openid=s3cret&lang=zh',
    'GET /sns/userinfo?access_token=***&openid=***&lang=zh',
  ],
  ['["token","s3cret",7]', '["token",***,7]'],
  ['{"tokens":["s3cret","s3]cret"],"id":[7]}', '{"tokens":***,"id":[7]}'],
  ['请联系 13912345678。', '请联系 ***。'],
  ['+86 139 1234 5678, 8613912345678, 139-1234-5678', '***, ***, ***'],
  ['{"data":{"F_BeianCode":"京ICP备1号"}}', undefined],
  ['{"id":20261231062559,"createTime":"2026-12-31"}', undefined],
])('%s', (text, struck = text) => {
  expect(strikeOut(text)).toBe(struck);
});

test('a long text of any kind is struck out at once', () => {
  const start = performance.now();
  for (const part of ['\\', '"', ' ', '7', 'a', '[', '"token', '"token":["', 'data=\\"']) {
    strikeOut(part.repeat(100_000));
  }
  expect(performance.now() - start).toBeLessThan(3000);
});
