import { getRecentProducts } from '@/api/dromethApi';
import type { Id } from '@/api/types/values';
import { createAction, createActionThunk, type StoreApi } from '@/core/actionKit';
import { CONSTANTS } from './recentProducts.constants';

export const addRecentProduct = createAction(
  CONSTANTS.ADD_RECENT_PRODUCT,
  (visit: { productId?: Id; startDate?: string; endDate?: string }) => visit,
);

export const saveNewRecentProductsMax = createAction(CONSTANTS.SAVE_RECENT_PRODUCTS_MAX, (max: number) => max);

/** Loads what is shown of the recent products. */
export const getRecentProductsList = createActionThunk(
  CONSTANTS.GET_RECENT_PRODUCTS,
  (query: Parameters<typeof getRecentProducts>[0], _: StoreApi) => getRecentProducts(query),
);
