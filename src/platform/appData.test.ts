import { expect, test, vi } from 'vitest';
import { clearAppData } from './appData';
import { claimOwnEntry } from './ownEntry';
import { readPreference, writePreference } from './preferences';

test('a full storage can be cleared, and what the page still holds does not outlive it', async () => {
  // Like the browser's: the entries are its own properties, the methods aren't.
  const storage = Object.create({
    getItem: (key: string) => storage[key] ?? null,
    setItem: (key: string, text: string) => {
      if (Object.keys(storage).some((other) => other !== key)) throw new Error('full');
      storage[key] = text;
    },
    removeItem: (key: string) => delete storage[key],
  });
  vi.stubGlobal('localStorage', storage);
  vi.stubGlobal('sessionStorage', { getItem: () => null, setItem: () => {}, clear: () => {} });
  vi.stubGlobal('navigator', {});
  const reload = vi.fn();
  vi.stubGlobal('location', { reload });

  const draft = await claimOwnEntry('draft');
  draft.write('a picture');
  await clearAppData();
  expect(reload).toHaveBeenCalledOnce();
  // The browser tells pages that they are being left, and they store what they have.
  draft.write('a picture');
  writePreference('umengKey', 'key');
  expect(Object.keys(storage)).toEqual(['clearing']);
  expect(readPreference('umengKey')).toBeUndefined();
});
