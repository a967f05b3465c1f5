import type { Id } from '@/api/types/values';
import { createAction } from '@/core/actionKit';
import { TOGGLE_FAVORITED_PRODUCT } from './favoritedProducts.constants';

export const toggleFavoritedProduct = createAction(
  TOGGLE_FAVORITED_PRODUCT,
  (payload: { productId?: Id } | undefined) => payload,
);
