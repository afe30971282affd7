/*
 * Keeps the ids of favourite templates in one preference and lets components read or toggle them.
 */
import { keep } from '../app/keep';
import { showGlobalOverlay } from '../app/toast';
import { changePreference, usePreferences } from '../platform/preferences';
import type { PixelTemplate } from './template';

const KEY = 'favorite_template_ids';

/**
 * Shared, so that the selector returns the same reference while nothing is stored; a literal []
 * would be new at each call.
 */
const none: readonly string[] = [];
export const useFavouriteIds = () => usePreferences((preferences) => preferences[KEY] ?? none);

export const useIsFavourite = ({ id }: PixelTemplate): boolean =>
  usePreferences((preferences) => preferences[KEY]?.includes(id) ?? false);

/** Turns the heart that the user sees, and leaves the hearts set in other tabs as they are. */
export function toggleFavourite({ id, name }: PixelTemplate): void {
  const wasFavourite = usePreferences.getState()[KEY]?.includes(id);
  const stored = changePreference(KEY, (ids = []) => {
    // Dropping the id first prevents duplicates: adding a to a stored [a, b] gives [b, a].
    const others = ids.filter((each) => each !== id);
    return wasFavourite ? others : [...others, id];
  });
  keep(stored);
  showGlobalOverlay(wasFavourite ? '已取消收藏' : `已收藏「${name}」～`);
}
