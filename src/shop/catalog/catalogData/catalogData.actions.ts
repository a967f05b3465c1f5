import type { CatalogQuery } from '@/api/dromethApi';
import { createAction, type StoreApi } from '@/core/actionKit';
import * as api from './catalogData.api';
import { CONSTANTS } from './catalogData.constants';
import { shouldFetchCatalogData } from './catalogData.freshness';

export const getProductCatalogData = createAction(
  CONSTANTS.CATALOG_GET_PRODUCT_DATA,
  (query: CatalogQuery) => api.getProductByProductIdOrUrl(query),
  (query) => query,
);

export const getAllProductCatalogData = createAction(
  CONSTANTS.CATALOG_GET_PRODUCT_DATA,
  (query: CatalogQuery) => api.getProductCatalogData(query),
  (query) => query,
);

/** Loads a product type, unless that was done a short time ago. */
export const getAllProductCatalogDataWithCaching =
  (query: CatalogQuery) =>
  ({ getState }: StoreApi) =>
    shouldFetchCatalogData(getState(), query) ? getAllProductCatalogData(query) : undefined;
