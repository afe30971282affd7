import { getMany } from 'idb-keyval';
import { create } from 'zustand';
import { log } from './log';
import { tellOtherTabs, watchOtherTabs } from './otherTabs';
import { put, store } from './store';

/** Everything that the app remembers as a preference. */
interface Preferences {
  /** The user accepted the user agreement and the privacy policy. */
  READ_AGGREMENT: boolean;
  umengKey: string;
  /** JSON text of the splash ad in the last ad list, empty when there was none. */
  openscreenad: string;
  /** Unix seconds of the last pause, 0 when none is pending. */
  AppLifecycleStatePaused: number;
  favorite_template_ids: readonly string[];
}
type Key = keyof Preferences;

const isText = (value: unknown) => typeof value === 'string';
const isSwitch = (value: unknown) => typeof value === 'boolean';

const hasRightType: Record<Key, (value: unknown) => boolean> = {
  READ_AGGREMENT: isSwitch,
  umengKey: isText,
  openscreenad: isText,
  AppLifecycleStatePaused: Number.isSafeInteger,
  favorite_template_ids: Array.isArray,
};
const keys = Object.keys(hasRightType) as Key[];

/** What is stored. Before `openPreferences` has read it, every preference is absent. */
export const usePreferences = create<Partial<Preferences>>(() => ({}));

const { getState, setState } = usePreferences;

/** What was changed before the store has answered, to be changed in its answer too. */
let early: (() => void)[] | undefined = [];

let opened: Promise<void> | undefined;

/** Reads the store, once. After a failure the next one who asks tries again. */
export function openPreferences(): Promise<void> {
  opened ??= read().catch((error) => {
    opened = undefined;
    throw error;
  });
  return opened;
}

async function read(): Promise<void> {
  const stored = await getMany(keys, store);
  // A value of another type counts as absent, and so does what else stands in a list of texts.
  const sound = keys.map((key, at) => {
    const value = Array.isArray(stored[at]) ? stored[at].filter(isText) : stored[at];
    return [key, hasRightType[key](value) ? value : undefined];
  });
  setState(Object.fromEntries(sound));
  for (const changeAgain of early ?? []) changeAgain();
  early = undefined;
}

type Change<K extends Key> = (value: Preferences[K] | undefined) => Preferences[K];

function changeHere<K extends Key>(key: K, change: Change<K>): void {
  const replace = () => setState({ [key]: change(getState()[key]) });
  replace();
  early?.push(replace);
}

for (const key of keys) watchOtherTabs(key, (value) => changeHere(key, () => value as never));

/**
 * Replaces a value by one made of it, here, in the store and in every tab. It fails when the browser
 * refuses to store the value, which then lasts for this run.
 */
export async function changePreference<K extends Key>(key: K, change: Change<K>): Promise<void> {
  changeHere(key, change);
  // Until the store has answered, nobody knows what else is in the value. After that nothing may
  // come before the writing: the page may close right after the tap.
  if (early) await openPreferences();
  const value = getState()[key];
  await put(key, value);
  tellOtherTabs(key, value);
}

/** For what nobody waits for. */
export function writePreference<K extends Key>(key: K, value: Preferences[K]): void {
  changePreference(key, () => value).catch((error) => log(`${key} is not stored: ${error}`));
}
