import { beforeEach, expect, test, vi } from 'vitest';

const stored = new Map<string, unknown>();
const put = async (key: string, value: unknown) => {
  if (stored.has('full')) throw new DOMException('full', 'QuotaExceededError');
  stored.set(key, value);
};
vi.mock('./store', () => ({ put, store: undefined }));
vi.mock('idb-keyval', () => ({
  getMany: async (keys: string[]) => {
    if (stored.has('asleep')) throw new DOMException('asleep', 'UnknownError');
    return keys.map((key) => stored.get(key));
  },
}));

const KEY = 'favorite_template_ids';

/** The preferences before the store has answered a start of the app. */
async function load() {
  vi.resetModules();
  const preferences = await import('./preferences');
  return { ...preferences, read: preferences.usePreferences.getState };
}

async function start() {
  const preferences = await load();
  await preferences.openPreferences();
  return preferences;
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  stored.clear();
});

test.each([
  ['READ_AGGREMENT', 'true'],
  ['umengKey', null],
  ['AppLifecycleStatePaused', 1.5],
  [KEY, { length: 1 }],
] as const)('%s holding %j counts as absent', async (key, value) => {
  stored.set(key, value);
  expect((await start()).read()[key]).toBeUndefined();
});

test('a bad entry in a list hides none of the good ones, and the next change keeps them', async () => {
  stored.set(KEY, ['a', 7, null, 'b']);
  const { changePreference, read } = await start();
  expect(read()[KEY]).toEqual(['a', 'b']);
  await changePreference(KEY, (ids = []) => [...ids, 'c']);
  expect(stored.get(KEY)).toEqual(['a', 'b', 'c']);
});

test('a change is stored at once: the page may close right after it', async () => {
  stored.set(KEY, ['old']);
  const { changePreference, read } = await start();
  changePreference(KEY, (ids = []) => [...ids, 'new']);
  expect(read()[KEY]).toEqual(['old', 'new']);
  expect(stored.get(KEY)).toEqual(['old', 'new']);
});

test('what another tab has stored is kept', async () => {
  const here = await start();
  const there = await start();
  await there.changePreference(KEY, () => ['theirs']);
  await vi.waitFor(() => expect(here.read()[KEY]).toEqual(['theirs']));
  await here.changePreference(KEY, (ids = []) => [...ids, 'mine']);
  expect(stored.get(KEY)).toEqual(['theirs', 'mine']);
});

test('a change made before the store has answered is made in its answer, too', async () => {
  stored.set(KEY, ['old']);
  const { changePreference, openPreferences, read } = await load();
  const opened = openPreferences();
  const changed = changePreference(KEY, (ids = []) => [...ids, 'new']);
  expect(read()[KEY]).toEqual(['new']);
  await opened;
  expect(read()[KEY]).toEqual(['old', 'new']);
  await changed;
  expect(stored.get(KEY)).toEqual(['old', 'new']);
});

test('a store that fails once is asked again', async () => {
  stored.set('umengKey', 'key');
  const { openPreferences, read } = await load();
  stored.set('asleep', true);
  await expect(openPreferences()).rejects.toThrow();
  stored.delete('asleep');
  await openPreferences();
  expect(read().umengKey).toBe('key');
});

test('a value that the browser refuses to store lasts for this run', async () => {
  const { read, writePreference } = await start();
  writePreference('umengKey', 'old');
  stored.set('full', true);
  writePreference('umengKey', 'new');
  expect(read().umengKey).toBe('new');
  expect(stored.get('umengKey')).toBe('old');
});
