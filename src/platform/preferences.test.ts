import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { readPreference, watchPreference, writePreference } from './preferences';

let entries: Map<string, string>;

beforeEach(() => {
  entries = new Map();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => entries.get(key) ?? null,
    setItem: (key: string, text: string) => entries.set(key, text),
  });
  vi.stubGlobal('window', new EventTarget());
});

afterEach(() => vi.unstubAllGlobals());

function tellFromOtherTab(key: string | null) {
  window.dispatchEvent(Object.assign(new Event('storage'), { key }));
}

test('a value is there right after it was written, and absent before', () => {
  expect(readPreference('READ_AGGREMENT')).toBeUndefined();
  writePreference('READ_AGGREMENT', true);
  writePreference('favorite_template_ids', ['b', 'a']);
  expect(readPreference('READ_AGGREMENT')).toBe(true);
  expect(readPreference('favorite_template_ids')).toEqual(['b', 'a']);
});

test.each([
  ['READ_AGGREMENT', '"true"'],
  ['READ_AGGREMENT', '{half'],
  ['umengKey', 'null'],
  ['AppLifecycleStatePaused', '1.5'],
  ['favorite_template_ids', '{"length":1}'],
  ['favorite_template_ids', '["a",7]'],
] as const)('%s holding %s counts as absent', (key, text) => {
  entries.set(key, text);
  expect(readPreference(key)).toBeUndefined();
});

test('another tab tells of its writes to that key, and of clearing everything', () => {
  const seen: unknown[] = [];
  const stop = watchPreference('favorite_template_ids', (ids) => seen.push(ids));
  entries.set('favorite_template_ids', '["a"]');
  tellFromOtherTab('umengKey');
  tellFromOtherTab('favorite_template_ids');
  entries.clear();
  tellFromOtherTab(null);
  stop();
  tellFromOtherTab(null);
  expect(seen).toEqual([['a'], undefined]);
});

test('a value that the browser refuses to store lasts for this run', () => {
  entries.set('favorite_template_ids', '["old"]');
  localStorage.setItem = () => {
    throw new DOMException('full', 'QuotaExceededError');
  };
  writePreference('favorite_template_ids', ['new']);
  expect(readPreference('favorite_template_ids')).toEqual(['new']);
});
