import { expect, test } from 'vitest';
import { emptyColor, palette } from '../palette/catalogue';
import { readWorkRecord, timeOf, toWorkRecord } from './record';

const now = new Date(2025, 2, 27, 14, 5, 9, 123);
const work = toWorkRecord({ width: 2, height: 1, cells: [palette[0], emptyColor] }, '', now);

test('a work is one compact line, named after its size and dated on the local clock', () => {
  expect(JSON.stringify(work)).toBe(
    `{"id":"work_${now.getTime()}","name":"2x1 作品","width":2,"height":1,` +
      `"colors":[["${palette[0].code}","empty"]],` +
      '"createdAt":"2025-03-27T14:05:09.123","updatedAt":"2025-03-27T14:05:09.123"}',
  );
  expect(readWorkRecord(JSON.stringify(work))).toEqual(work);
});

test.each([
  ['a cut file', JSON.stringify(work).slice(0, -9)],
  ['no object', 'null'],
  ['a missing name', JSON.stringify({ ...work, name: undefined })],
  ['a width with a fraction', JSON.stringify(work).replace('"width":2', '"width":2.0')],
  ['a width that no preview can have', JSON.stringify({ ...work, width: 1e9 })],
  ['a number for a colour', JSON.stringify({ ...work, colors: [['A1', 7]] })],
  ['a date that is none', JSON.stringify({ ...work, updatedAt: 'March 27' })],
])('%s is no work', (_, text) => {
  expect(() => readWorkRecord(text)).toThrow();
});

test('dates are read to the microsecond, on the local clock unless they name a zone', () => {
  expect(timeOf('2025-03-27T14:05:09.123456')).toBe(now.getTime() * 1000 + 456);
  expect(timeOf('2025-03-27T14:05:09Z')).toBe(Date.UTC(2025, 2, 27, 14, 5, 9) * 1000);
  expect(timeOf('2025-03-27T14:05:09+08:00')).toBe(Date.UTC(2025, 2, 27, 6, 5, 9) * 1000);
});
