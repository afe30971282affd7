import { isBeingCleared } from './appData';

/** Everything that the app remembers as a preference: one storage entry each. */
interface PreferenceValues {
  /** The user accepted the user agreement and the privacy policy. */
  READ_AGGREMENT: boolean;
  umengKey: string;
  /** JSON text of the splash ad in the last ad list, empty when there was none. */
  openscreenad: string;
  /** Unix seconds of the last pause, 0 when none is pending. */
  AppLifecycleStatePaused: number;
  favorite_template_ids: string[];
}

type PreferenceKey = keyof PreferenceValues;

const isText = (value: unknown) => typeof value === 'string';

const hasRightType: Record<PreferenceKey, (value: unknown) => boolean> = {
  READ_AGGREMENT: (value) => typeof value === 'boolean',
  umengKey: isText,
  openscreenad: isText,
  AppLifecycleStatePaused: Number.isSafeInteger,
  favorite_template_ids: (value) => Array.isArray(value) && value.every(isText),
};

/** Texts that the browser refused to store (storage full or switched off): kept for this run. */
const unsaved = new Map<PreferenceKey, string>();

/** A value of another type, or one that can't be read, counts as absent. */
export function readPreference<K extends PreferenceKey>(key: K): PreferenceValues[K] | undefined {
  try {
    const value = JSON.parse(unsaved.get(key) ?? localStorage.getItem(key) ?? 'null');
    return hasRightType[key](value) ? value : undefined;
  } catch {
    return undefined;
  }
}

export function writePreference<K extends PreferenceKey>(key: K, value: PreferenceValues[K]) {
  if (isBeingCleared()) return;
  const text = JSON.stringify(value);
  try {
    localStorage.setItem(key, text);
    unsaved.delete(key);
  } catch {
    unsaved.set(key, text);
  }
}

/** Calls back whenever another tab has written or cleared the value; returns how to stop. */
export function watchPreference<K extends PreferenceKey>(
  key: K,
  changed: (value: PreferenceValues[K] | undefined) => void,
): () => void {
  const listen = (event: StorageEvent) => {
    // Clearing the whole storage is told without a key.
    if (event.key !== key && event.key !== null) return;
    unsaved.delete(key);
    changed(readPreference(key));
  };
  window.addEventListener('storage', listen);
  return () => window.removeEventListener('storage', listen);
}
