import { getMany } from 'idb-keyval';
import { log } from './log';
import { tellOtherTabs, watchOtherTabs } from './otherTabs';
import { put, store } from './store';

/** Everything that the app remembers as a preference. */
interface PreferenceValues {
  /** The user accepted the user agreement and the privacy policy. */
  READ_AGGREMENT: boolean;
  umengKey: string;
  /** JSON text of the splash ad in the last ad list, empty when there was none. */
  openscreenad: string;
  /** Unix seconds of the last pause, 0 when none is pending. */
  AppLifecycleStatePaused: number;
  favorite_template_ids: string[];
  /** Everything was cleared, but for the files. */
  clearing: boolean;
}

type PreferenceKey = keyof PreferenceValues;

const isText = (value: unknown) => typeof value === 'string';
const isSwitch = (value: unknown) => typeof value === 'boolean';

const hasRightType: Record<PreferenceKey, (value: unknown) => boolean> = {
  READ_AGGREMENT: isSwitch,
  umengKey: isText,
  openscreenad: isText,
  AppLifecycleStatePaused: Number.isSafeInteger,
  favorite_template_ids: Array.isArray,
  clearing: isSwitch,
};

const keys = Object.keys(hasRightType);

/** The values as this page knows them. */
const values = new Map<string, unknown>();
let areKnown = false;

/** The store is being asked, at the start or because another tab has changed something. */
let reading: Promise<void> | undefined;

/** What was changed before the store has answered, to be changed in its answer too. */
let early: (() => void)[] = [];

function read(): Promise<void> {
  const last = reading?.catch(() => {});
  const started = (async () => {
    await last;
    const stored = await getMany(keys, store);
    keys.forEach((key, index) => {
      values.set(key, stored[index]);
    });
    for (const changeAgain of early) changeAgain();
    areKnown = true;
  })().finally(() => {
    if (reading !== started) return;
    reading = undefined;
    if (areKnown) early = [];
  });
  reading = started;
  return started;
}

// Also before anybody watches: what this page stores is made of what it knows.
for (const key of keys) watchOtherTabs(key, () => read().catch(() => {}));

let opened: Promise<void> | undefined;

/** Reads what is stored, once. Before that, every preference is absent. */
export function openPreferences(): Promise<void> {
  opened ??= read();
  return opened;
}

/** A value of another type counts as absent, and so does what else stands in a list of texts. */
export function readPreference<K extends PreferenceKey>(key: K): PreferenceValues[K] | undefined {
  const stored = values.get(key);
  const value = Array.isArray(stored) ? stored.filter(isText) : stored;
  return hasRightType[key](value) ? (value as PreferenceValues[K]) : undefined;
}

function changeHere<K extends PreferenceKey>(
  key: K,
  change: (value: PreferenceValues[K] | undefined) => PreferenceValues[K],
): void {
  const replace = () => values.set(key, change(readPreference(key)));
  replace();
  if (reading || !areKnown) early.push(replace);
}

/**
 * Replaces a value by one made of it, here and in the store. It fails when the browser refuses to
 * store the value.
 */
export async function changePreference<K extends PreferenceKey>(
  key: K,
  change: (value: PreferenceValues[K] | undefined) => PreferenceValues[K],
): Promise<void> {
  changeHere(key, change);
  // Until the store has answered, nobody knows what else is in the value. After that nothing may
  // come before the writing: the page may close right after the tap.
  if (!areKnown && !reading) read();
  while (reading) await reading;
  await put(key, readPreference(key));
  tellOtherTabs(key);
}

/** For what nobody waits for. One that the browser refuses to store lasts for this run. */
export async function writePreference<K extends PreferenceKey>(
  key: K,
  value: PreferenceValues[K],
): Promise<void> {
  changeHere(key, () => value);
  try {
    await put(key, value);
    tellOtherTabs(key);
  } catch (error) {
    log(`${key} is not stored: ${error}`);
  }
}

/** Calls back whenever another tab has changed the value, and when a slow store tells it late. */
export function watchPreference<K extends PreferenceKey>(
  key: K,
  changed: (value: PreferenceValues[K] | undefined) => void,
): void {
  const tell = () => changed(readPreference(key));
  const tellThen = () => reading?.then(tell, () => {});
  if (!areKnown) tellThen();
  watchOtherTabs(key, tellThen);
}
