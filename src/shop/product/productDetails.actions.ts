import { type CatalogQuery, getProductDetails as requestProductDetails } from '@/api/dromethApi';
import type { ProductInfo } from '@/api/types/productSummaries';
import type { ProductDetailsQuery, SearchQuery } from '@/api/types/searches';
import { createAction, type StoreApi } from '@/core/actionKit';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { addDays, convertServerDateTime, getPacificOrbelDate, MILLIS_IN, OrbelDate } from '@/core/dates';
import { getProductByProductIdOrUrl } from '@/shop/catalog/catalogData/catalogData.api';
import { catalogDataResponse, productDetailsResponse } from '@/shop/catalog/catalogData/productResponses';
import { addRecentProduct } from '@/shop/catalog/recentProducts/recentProducts.actions';
import { getSearchMerchListByProductType } from '@/shop/search/requestSearchResults/searchState.selectors';
import { CONSTANTS } from './productDetails.constants';
import { getProductState } from './productState.selectors';

// Opening a product

/** The product with its offers between two days. */
export const getProductData =
  ({ prefetch = false, addRecentProduct: isRecent = false, ...query }: ProductDetailsQuery, productType?: string) =>
  ({ dispatch }: StoreApi) => {
    const response = requestProductDetails(query, productType);
    if (isRecent) dispatch(addRecentProduct(query));
    if (!prefetch) return productDetailsResponse(response, query);
    // Nobody waits for it: whoever opens the product requests it again.
    response.catch(() => undefined);
    return { type: CONSTANTS.NOOP, payload: undefined, error: undefined };
  };

/** How many days are shown from a first day on which something can be had. */
const DAYS_FROM_FIRST_AVAILABLE = 30;

/**
 * The product with its offers between two days or, when nothing can be had on those, from the first day on which there
 * is something.
 */
export const getProductDetails =
  (
    query: ProductDetailsQuery,
    productType?: string,
    {
      skipFirstAvailableDefault = false,
      getProductDataAction = getProductData,
      getSearchMerchListByProductTypeSelector = getSearchMerchListByProductType,
    }: {
      skipFirstAvailableDefault?: boolean;
      getProductDataAction?: typeof getProductData;
      getSearchMerchListByProductTypeSelector?: typeof getSearchMerchListByProductType;
    } = {},
  ) =>
  async ({ dispatch, getState }: StoreApi) => {
    const merchListName = getSearchMerchListByProductTypeSelector(getState())({
      productType: productType ?? query.productType,
      defaultMerchList: query.defaultMerchList,
    });
    const namedQuery = { ...query, merchListName };
    query.handleAnalyticsPageview?.(undefined, { merchListName });

    const pending = dispatch(getProductDataAction(namedQuery, productType));
    const { latest } = getProductState(getState());
    const result = await pending;

    const first = result.error ? undefined : firstAvailableDay(result.payload?.productInfo);
    const isLater = first && query.endDate && first > OrbelDate.fromApi(query.endDate);
    const isWanted = getProductState(getState()).latest === latest;
    if (!isLater || !isWanted || skipFirstAvailableDefault) return result;
    const days = { startDate: first.toApi(), endDate: addDays(first, DAYS_FROM_FIRST_AVAILABLE).toApi() };
    return getProductDataAction({ ...namedQuery, ...days }, productType);
  };

/** None for a hotel: its rooms are for the nights that the shopper chose, and for no others. */
const firstAvailableDay = (product?: ProductInfo): OrbelDate | undefined => {
  const text = product?.ProductAvailability?.[0]?.FirstAvailability;
  if (!text || product?.ProductTypeCode === PRODUCT_TYPE.HOTEL) return undefined;
  const { year, month, day } = convertServerDateTime(text);
  return new OrbelDate(year, Number(month) - 1, day);
};

/** Products that are not sold through the app, or what the catalogue tells of several at once. */
export const getCatalogData =
  (query: CatalogQuery & { addRecentProduct?: boolean }) =>
  ({ dispatch }: StoreApi) => {
    const response = getProductByProductIdOrUrl(query);
    if (query.addRecentProduct && !Array.isArray(query.productId)) {
      const startDate = getPacificOrbelDate().toApi();
      const endDate = getPacificOrbelDate({ offsetMilliseconds: MILLIS_IN.y }).toApi();
      dispatch(addRecentProduct({ productId: query.productId, startDate, endDate }));
    }
    return catalogDataResponse(response, query);
  };

export const clearCatalogData = createAction(CONSTANTS.CLEAR_CATALOG_DATA);

export const setMap = (isShown: boolean): boolean => isShown;
export const setShowMap = createAction(CONSTANTS.SHOW_MAP, setMap);

// A table in a restaurant

export const getOrderItems = createAction(
  CONSTANTS.GET_ORDER_ITEMS,
  (query: SearchQuery) => requestProductDetails(query),
  (query) => query,
);

export const clearOrderItems = createAction(CONSTANTS.CLEAR_ORDER_ITEMS);
