import { getSearchResults } from './dromethApi';
import { PRODUCT_TYPE } from './records/product.constants';
import type { SearchQuery, SearchResult } from './types';

/*
 * What the actions of search, product, selection and cart ask the service for.
 */

export {
  getAirportCodeSuggestions,
  getCrossSell,
  getDefaultSearchResults,
  getFullTextSearchResultList,
  getFullTextSearchSuggestions as getFullTextSearchSuggestionList,
  getMerchList,
  getOptimizedSearchResults,
  getProductOrder,
  getProductViews,
  getPromotionViews,
  getRateCalendar,
  getRecentProducts,
  getSearchResults,
  getSeatAssignment,
  getSeatAvailability,
  relockSeats,
  unassignSeats,
  updateItemQuantity,
} from './dromethApi';

/** The ticket types or rooms of one product. */
export const getProductSkus = getSearchResults;

/** What is on offer for one product: a hotel's rooms, or every performance with its cheapest ticket. */
export const getProductDetails = (query: SearchQuery, productType?: string): Promise<SearchResult> => {
  const { productId, productMetricsPeriodInDays: days = 0 } = query;
  const ProductMetricsInfo = { PeriodInDays: days, Products: [{ '@ProductId': productId }] };
  return getSearchResults(
    {
      ...query,
      aggregateLevel: productType === PRODUCT_TYPE.HOTEL ? 'SKU' : 'EVENT_DATE',
      ...(Number.isInteger(days) && days > 0 && { includeProductMetricsInfo: { ProductMetricsInfo } }),
    },
    productType,
  );
};
