import { create } from 'zustand';
import { keep } from '../app/keep';
import { showGlobalOverlay } from '../app/toast';
import { changePreference, readPreference, watchPreference } from '../platform/preferences';
import type { PixelTemplate } from './template';

const KEY = 'favorite_template_ids';

export const useFavourites = create(() => ({
  favouriteIds: new Set(readPreference(KEY)) as ReadonlySet<string>,
}));

watchPreference(KEY, (ids) => useFavourites.setState({ favouriteIds: new Set(ids) }));

export const useIsFavourite = ({ id }: PixelTemplate): boolean =>
  useFavourites(({ favouriteIds }) => favouriteIds.has(id));

/** Turns the heart that the user sees, and leaves the hearts set in other tabs as they are. */
export function toggleFavourite({ id, name }: PixelTemplate): void {
  const wasFavourite = useFavourites.getState().favouriteIds.has(id);
  const stored = changePreference(KEY, (ids = []) => {
    const others = ids.filter((each) => each !== id);
    return wasFavourite ? others : [...others, id];
  });
  keep(stored);
  useFavourites.setState({ favouriteIds: new Set(readPreference(KEY)) });
  showGlobalOverlay(wasFavourite ? '已取消收藏' : `已收藏「${name}」～`);
}
