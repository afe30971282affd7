import { expect, test } from 'vitest';
import { formatWorkAge } from './age';

const now = new Date(2025, 2, 27, 14, 5, 9);

test.each([
  [-3600, '刚刚'],
  [59, '刚刚'],
  [61, '1 分钟前'],
  [59 * 60 + 59, '59 分钟前'],
  [60 * 60, '1 小时前'],
  [24 * 3600 - 60, '23 小时前'],
  [24 * 3600, '1 天前'],
  [30 * 24 * 3600 - 60, '29 天前'],
  [30 * 24 * 3600, '2/25'],
])('%i seconds ago reads %s', (seconds, text) => {
  expect(formatWorkAge(new Date(now.getTime() - seconds * 1000), now)).toBe(text);
});
