import { beforeEach, expect, test, vi } from 'vitest';

const stored = new Map<string, unknown>();
const put = async (key: string, value: unknown) => {
  if (stored.has('full')) throw new DOMException('full', 'QuotaExceededError');
  stored.set(key, value);
};
vi.mock('./store', () => ({ put, store: undefined }));
vi.mock('idb-keyval', () => ({
  getMany: async (keys: string[]) => keys.map((key) => stored.get(key)),
}));

const KEY = 'favorite_template_ids';

/** The preferences as a start of the app finds them. */
async function start() {
  vi.resetModules();
  const preferences = await import('./preferences');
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
  expect((await start()).readPreference(key)).toBeUndefined();
});

test('a bad entry in a list hides none of the good ones, and the next change keeps them', async () => {
  stored.set(KEY, ['a', 7, null, 'b']);
  const { changePreference, readPreference } = await start();
  expect(readPreference(KEY)).toEqual(['a', 'b']);
  await changePreference(KEY, (ids = []) => [...ids, 'c']);
  expect(stored.get(KEY)).toEqual(['a', 'b', 'c']);
});

test('a change is stored at once: the page may close right after it', async () => {
  stored.set(KEY, ['old']);
  const { changePreference, readPreference } = await start();
  changePreference(KEY, (ids = []) => [...ids, 'new']);
  expect(readPreference(KEY)).toEqual(['old', 'new']);
  expect(stored.get(KEY)).toEqual(['old', 'new']);
});

test('what another tab has stored is kept, also where nobody watches yet', async () => {
  const { changePreference, readPreference } = await start();
  stored.set(KEY, ['theirs']);
  const otherTab = new BroadcastChannel('changes');
  otherTab.postMessage(KEY);
  await vi.waitFor(() => expect(readPreference(KEY)).toEqual(['theirs']));
  otherTab.close();
  await changePreference(KEY, (ids = []) => [...ids, 'mine']);
  expect(stored.get(KEY)).toEqual(['theirs', 'mine']);
});

test('a slow store tells its watchers late, and a change made before stays', async () => {
  stored.set(KEY, ['theirs']);
  vi.resetModules();
  const { changePreference, openPreferences, watchPreference } = await import('./preferences');
  const opened = openPreferences();
  const changed = vi.fn();
  watchPreference(KEY, changed);
  const stores = changePreference(KEY, (ids = []) => [...ids, 'mine']);
  await opened;
  expect(changed.mock.calls).toEqual([[['theirs', 'mine']]]);
  await stores;
  expect(stored.get(KEY)).toEqual(['theirs', 'mine']);
});

test('a value that the browser refuses to store lasts for this run', async () => {
  const { readPreference, writePreference } = await start();
  await writePreference('umengKey', 'old');
  stored.set('full', true);
  await writePreference('umengKey', 'new');
  expect(readPreference('umengKey')).toBe('new');
  expect(stored.get('umengKey')).toBe('old');
});
