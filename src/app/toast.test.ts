/*
 * Checks on a fake clock that a replaced toast's timer can't end its successor.
 */
import { expect, test, vi } from 'vitest';
import { showGlobalOverlay, useToast } from './toast';

test('a new toast takes the place of the last at once, and stays for its own full time', () => {
  vi.useFakeTimers();
  // `show` calls `window.setTimeout`.
  vi.stubGlobal('window', globalThis);
  const shown = () => useToast.getState().toast?.text;
  showGlobalOverlay('正在打包中...');
  vi.advanceTimersByTime(2000);
  showGlobalOverlay('保存好啦');
  expect(shown()).toBe('保存好啦');
  // The first toast's timer, if still running, would fire after 300 of these.
  vi.advanceTimersByTime(2200);
  expect(shown()).toBe('保存好啦');
  // 2400 in all, past `SHOWN_MS`.
  vi.advanceTimersByTime(200);
  expect(shown()).toBeUndefined();
});
