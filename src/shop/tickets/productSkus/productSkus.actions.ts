import { getProductSkus as requestProductSkus } from '@/api/dromethApi';
import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import type { OrderItem } from '@/api/types/orderItems';
import type { SearchQuery, SearchResult } from '@/api/types/searches';
import { createAction, createActionThunk, NOOP, type StoreApi } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { resetQuantity } from '@/core/uiSlices/quantitySelect.actions';
import { toggleOff } from '@/core/uiSlices/simpleToggle.actions';
import { toggleSelectSku } from '@/core/uiSlices/simpleToggle.selectors';
import { getProductOrderList } from '@/shop/catalog/siteMetrics/siteMetrics.actions';
import { getSearchMerchListByProductType } from '@/shop/search/requestSearchResults/searchState.selectors';
import { selectedQuantitiesOf } from './chosenSkus.selectors';
import { getProductTypeForSkuSelection, getSkus } from './loadedSkus.selectors';
import { CONSTANTS } from './productSkus.constants';

const logger = createLogger('orbel-app-retail-travel.productSkus.actions');

export type SkuQuery = SearchQuery & {
  /** Goes along with the request only. */
  productTypeForHeader?: string;
};

/** A day and a time that is searched for, in the form of links. */
export interface DateTimeSearch {
  startDate?: string;
  endDate?: string;
  dateTime?: string;
}

// Loading

const loadSkus = (query: SkuQuery, { dispatch, getState }: StoreApi): Promise<SearchResult> => {
  const merchListName = getSearchMerchListByProductType(getState())({
    productType: getProductTypeForSkuSelection(getState()),
    defaultMerchList: query.defaultMerchList,
  });
  const namedQuery = { ...query, merchListName };
  query.handleAnalyticsPageview?.(undefined, { merchListName });

  const request = (wanted: SkuQuery) => requestProductSkus(wanted, query.productTypeForHeader);
  return query.includeProductMetrics ? loadWithMetrics(namedQuery, request, dispatch) : request(namedQuery);
};

/** With the prices for members and with how often each ticket type is bought. A failed request counts as an empty one. */
const loadWithMetrics = async (
  query: SkuQuery,
  request: (query: SkuQuery) => Promise<SearchResult>,
  dispatch: StoreApi['dispatch'],
): Promise<SearchResult> => {
  const load = (wanted: SkuQuery) =>
    request(wanted).catch((reason): SearchResult => {
      logger.error('getProductSkusWithAdditionalQuery', reason);
      return {};
    });

  if (query.ignoreAggregate && query.insiderPricing) {
    const memberDeals = await load({ ...query, memberDeal: true });
    if (memberDeals.orderItems?.length) dispatch(getInsiderSkus(memberDeals));
  }
  const result = await load(query);
  if (result.orderItems?.length) {
    const skuId = result.orderItems.flatMap(({ '@SkuId': id }) => id ?? []);
    dispatch(getProductOrderList({ productType: query.productType, productId: query.productId, skuId }));
  }
  return result;
};

/** The ticket types or rooms of one product at one time. */
export const getProductSkus = createActionThunk(CONSTANTS.GET_PRODUCT_SKUS, loadSkus, (query) => query);

export const getInsiderSkus = createAction(CONSTANTS.GET_INSIDER_SKUS, (result: SearchResult) => result);

// Date and time

/** In the form of links. */
export const setSelectedDateTime = createAction(
  CONSTANTS.SET_CURRENTLY_SELECTED_DATE_TIME,
  (dateTime: string | undefined) => dateTime,
);

/** What is left out stays as it was. */
export const setCurrentDateTimeSearch = createAction(
  CONSTANTS.SET_CURRENT_DATE_TIME_SEARCH,
  (search: DateTimeSearch | undefined) => search,
);

// Chosen ticket types

/** Chooses nothing any more, and closes the rows of what was chosen: by default of the ticket types at hand. */
export const resetSelectedSkuForm =
  (skus?: readonly OrderItem[]) =>
  ({ dispatch, getState }: StoreApi) => {
    const chosen = selectedQuantitiesOf(getState(), skus ?? getSkus(getState()));
    if (chosen.length === 0) return NOOP;
    for (const { sku } of chosen) dispatch(toggleOff(toggleSelectSku(sku['@ItemId'] ?? '')));
    return resetQuantity(Object.fromEntries(chosen.map(({ sku }) => [equivalencyKey(sku), 0])));
  };
