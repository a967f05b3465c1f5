import type { Id } from '@/api/types/values';
import { type ActionOf, handleActions } from '@/core/actionKit';
import { EMPTY_LIST } from '@/core/util/empty';
import type { toggleFavoritedProduct } from './favoritedProducts.actions';
import { TOGGLE_FAVORITED_PRODUCT } from './favoritedProducts.constants';

declare module '@/core/store/state' {
  interface AppState {
    favoritedProducts: readonly Id[];
  }
}

/** The shopper's favourite products, latest first. */
export const favoritedProductsReducer = handleActions<readonly Id[], ActionOf<typeof toggleFavoritedProduct>>(
  {
    [TOGGLE_FAVORITED_PRODUCT]: (held, { payload }) => {
      const productId = payload?.productId;
      if (!productId) return held;
      return held.includes(productId) ? held.filter((id) => id !== productId) : [productId, ...held];
    },
  },
  EMPTY_LIST,
);
