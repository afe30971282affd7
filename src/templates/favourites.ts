import { create } from 'zustand';
import { showGlobalOverlay } from '../app/toast';
import { readPreference, watchPreference, writePreference } from '../platform/preferences';
import type { PixelTemplate } from './template';

const KEY = 'favorite_template_ids';

const readFavouriteIds = (): ReadonlySet<string> => new Set(readPreference(KEY));

export const useFavourites = create(() => ({ favouriteIds: readFavouriteIds() }));

watchPreference(KEY, (ids) => useFavourites.setState({ favouriteIds: new Set(ids) }));

export const useIsFavourite = ({ id }: PixelTemplate): boolean =>
  useFavourites(({ favouriteIds }) => favouriteIds.has(id));

/** Turns the heart that the user sees, and leaves the hearts set in other tabs as they are. */
export function toggleFavourite({ id, name }: PixelTemplate): void {
  const wasFavourite = useFavourites.getState().favouriteIds.has(id);
  const favouriteIds = new Set(readFavouriteIds());
  if (wasFavourite) favouriteIds.delete(id);
  else favouriteIds.add(id);
  useFavourites.setState({ favouriteIds });
  writePreference(KEY, [...favouriteIds]);
  showGlobalOverlay(wasFavourite ? '已取消收藏' : `已收藏「${name}」～`);
}
