import type { Id } from '@/api/types/values';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';

export const getFavoritedProducts = (state: AppState): readonly Id[] => state.favoritedProducts ?? EMPTY_LIST;

/** A selector of its own for each heart on the screen. */
export const generateProductIsFavorited = () =>
  createSelector(
    [getFavoritedProducts, (_: AppState, { productId }: { productId?: Id }) => productId],
    (favorites, productId) => productId !== undefined && favorites.includes(productId),
  );
