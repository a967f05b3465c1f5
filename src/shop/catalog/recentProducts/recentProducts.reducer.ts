import { fetchErrorOf, type FetchState, STATE_COMPLETE, STATE_ERROR, STATE_PROCESSING } from '@/api/search.fetchStates';
import type { RecentProduct } from '@/api/types/products';
import { type ActionsOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import { deepEqual } from '@/core/util/deepEqual';
import { EMPTY_LIST } from '@/core/util/empty';
import type * as actions from './recentProducts.actions';
import { CONSTANTS } from './recentProducts.constants';

export interface RecentProductsState {
  /** Latest first. */
  products: readonly { productId: number; startDate?: string; endDate?: string; quantity: number }[];
  /** What is shown of those that can be bought. */
  productsData: readonly RecentProduct[];
  maxProducts: number;
  fetchState?: FetchState;
}

declare module '@/core/store/state' {
  interface BrowseState {
    recentProducts: RecentProductsState;
  }
}

const logger = createLogger('orbel-app-retail-travel.recentProducts.reducer');

/** What the shopper has looked at. */
export const recentProductsReducer = handleActions<RecentProductsState, ActionsOf<typeof actions>>(
  {
    [CONSTANTS.ADD_RECENT_PRODUCT]: {
      next: (state, { payload }) => {
        const productId = Number(payload.productId || NaN);
        const entry = { productId, startDate: payload.startDate, endDate: payload.endDate, quantity: 1 };
        if (Number.isNaN(productId) || deepEqual(state.products[0], entry)) return state;
        logger.log('added recent products', state.products, entry);
        const others = state.products.filter((product) => product.productId !== productId);
        return { ...state, products: [entry, ...others].slice(0, state.maxProducts) };
      },
      throw: logOnly(logger.error, 'add recent products error'),
    },
    [CONSTANTS.SAVE_RECENT_PRODUCTS_MAX]: {
      next: (state, { payload: maxProducts }) => {
        if (maxProducts === state.maxProducts) return state;
        logger.log('saved new max', state, maxProducts);
        return { ...state, maxProducts, products: state.products.slice(0, maxProducts) };
      },
      throw: logOnly(logger.error, 'save new max error'),
    },
    [CONSTANTS.GET_RECENT_PRODUCTS]: {
      start: (state) => {
        logger.log('started receiving recent products', state);
        return { ...state, fetchState: STATE_PROCESSING };
      },
      next: (state, { payload }) => {
        const loaded = payload?.productsData;
        if (!loaded) return { ...state, fetchState: STATE_ERROR };
        logger.log('done receiving recent products', state, payload);
        const productsData = state.products.flatMap(
          ({ productId }) =>
            loaded.find((product) => String(product.productId) === String(productId) && product.sellable) ?? [],
        );
        const isSame = deepEqual(state.productsData, productsData);
        return { ...state, ...(!isSame && { productsData }), fetchState: STATE_COMPLETE };
      },
      throw: (state, { payload }) => {
        logger.error('error receiving recent products', state, payload);
        return { ...state, fetchState: fetchErrorOf(payload) };
      },
    },
  },
  { products: EMPTY_LIST, productsData: EMPTY_LIST, maxProducts: 6 },
);
