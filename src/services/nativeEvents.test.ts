/*
 * Checks that handleNativeEvent throws on an unknown event and names it.
 */
import { expect, test, vi } from 'vitest';
import { handleNativeEvent } from './nativeEvents';

test('an event that the app does not know is no success', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  expect(() => handleNativeEvent('paid')).toThrow('paid');
});
