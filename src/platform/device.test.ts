import { expect, test, vi } from 'vitest';

test('every version has a higher build number than the one before', async () => {
  const numbers: number[] = [];
  for (const version of ['1.0.0', '1.0.12', '1.9.0', '1.10.0', '2.0.0']) {
    vi.resetModules();
    vi.doMock('../../package.json', () => ({ version }));
    numbers.push(Number((await import('./device')).packageInfo.buildNumber));
  }
  expect(numbers).toEqual([...new Set(numbers)].sort((a, b) => a - b));
});
