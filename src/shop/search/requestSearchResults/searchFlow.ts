import { getDefaultSearchResults, getOptimizedSearchResults, getSearchResults } from '@/api/dromethApi';
import type { SearchQuery, SearchResult } from '@/api/types/searches';
import type { StoreApi } from '@/core/actionKit';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { createLogger } from '@/core/logger/logger';
import { firstOfEach } from '@/core/util/firstOfEach';
import { getReviews, getReviewStatistics } from '@/shop/catalog/productReviews/reviews.actions';
import { getCrossSell } from '@/shop/catalog/requestMerchList/requestMerchList.actions';
import { getProductOrderList, getProductViewsItem } from '@/shop/catalog/siteMetrics/siteMetrics.actions';
import { CONSTANTS } from './requestSearchResults.constants';
import type { OptimizedResponse, SearchMeta } from './requestSearchResults.reducer';
import { getRequestSearchState, getSearchMerchListByProductType } from './searchState.selectors';

type Response = SearchResult & OptimizedResponse;
type Search = (query: SearchQuery) => Promise<Response>;
type Listing = SearchResult & { page?: { totalResults?: number } };

/** Callers can put others in the place of these steps. Each takes the query with its merchandising list. */
export interface SearchSteps {
  getSearchMerchListByProductTypeSelector?: typeof getSearchMerchListByProductType;
  _getDefaultSearchResultsAction?: (query: SearchQuery) => Promise<Listing>;
  getOptimizedSearchResultsAction?: Search;
  getSearchResultsAction?: Search;
}

const logger = createLogger('orbel-app-retail-travel.requestSearchResults.actions');

/** Sends the search and, beside it, the requests for reviews, figures and lists that the query includes. */
export const runSearch = async (query: SearchQuery, api: StoreApi & SearchSteps): Promise<Response> => {
  const {
    getSearchMerchListByProductTypeSelector = getSearchMerchListByProductType,
    _getDefaultSearchResultsAction: listAll = getDefaultSearchResults,
    getOptimizedSearchResultsAction = getOptimizedSearchResults,
    getSearchResultsAction = getSearchResults,
  } = api;
  const merchListName = getSearchMerchListByProductTypeSelector(api.getState())(query);
  const namedQuery = { ...query, merchListName };
  query.handleAnalyticsPageview?.(undefined, { merchListName });

  const search: Search = query.useOptimizedSearch ? getOptimizedSearchResultsAction : getSearchResultsAction;
  const listing = isDefaultListing(namedQuery) ? await firstPage(namedQuery, listAll) : undefined;
  const response = listing ? withoutPage(listing, namedQuery) : await search(namedQuery);
  const whole = wantsMore(query) ? await withSideRequests(query, response, search, api) : response;

  const total = listing?.page?.totalResults ?? 0;
  // In a timer, since the first page must be in the store before any other.
  if (listing) setTimeout(loadFurtherPages, 0, { query, namedQuery, listing, total, listAll, api });
  return whole;
};

// The default listing: all shows, page by page, which is there sooner than a search

const isDefaultListing = (query: SearchQuery): boolean =>
  !query.useOptimizedSearch &&
  query.productType?.toUpperCase() === PRODUCT_TYPE.SHOW &&
  Boolean(query.isDefaultSearchFn?.(query));

/** Nothing when it is empty or fails: then the search is the fallback. */
const firstPage = async (query: SearchQuery, listAll: (query: SearchQuery) => Promise<Listing>) => {
  const listing = await listAll(query).catch(() => undefined);
  return listing?.orderItems?.length ? listing : undefined;
};

const withoutPage = (
  { orderItems, additionalDateAvailability, refInfo }: Listing,
  query: SearchQuery,
): SearchResult => ({ orderItems, query, additionalDateAvailability, refInfo });

/** Each page is sent to the results together with those before it, until another search has started. */
const loadFurtherPages = async ({
  query,
  namedQuery,
  listing: { orderItems = [], additionalDateAvailability = [] },
  total,
  listAll,
  api: { dispatch, getState },
}: {
  query: SearchQuery;
  namedQuery: SearchQuery;
  listing: Listing;
  total: number;
  listAll: (query: SearchQuery) => Promise<Listing>;
  api: StoreApi;
}): Promise<void> => {
  const isWanted = () => getRequestSearchState(getState()).latest === query;
  const rows = [...orderItems];
  const dates = [...additionalDateAvailability];
  for (let backgroundPage = 1; rows.length < total && isWanted(); backgroundPage++) {
    const page = await firstPage({ ...namedQuery, startAtIndex: rows.length }, listAll);
    if (!page?.orderItems || !isWanted()) return;
    rows.push(...page.orderItems);
    dates.push(...(page.additionalDateAvailability ?? []));
    const payload: SearchResult = { orderItems: [...rows], additionalDateAvailability: [...dates], query: namedQuery };
    const meta: SearchMeta = { ...query, backgroundPage };
    // Without a start phase, which would show the results as being fetched.
    dispatch({ type: CONSTANTS.GET_SEARCH_RESULTS, payload, meta });
  }
};

// What is loaded beside the results

const wantsMore = (query: SearchQuery): boolean =>
  Boolean(
    query.includeProductMetrics ||
    query.includeProductViews ||
    query.withReviews ||
    query.withCrossSell ||
    query.opaque,
  );

const withSideRequests = async (
  query: SearchQuery,
  response: Response,
  search: Search,
  { dispatch }: StoreApi,
): Promise<Response> => {
  const { productType } = query;
  // The order of hotels depends on it.
  if (query.withCrossSell) await dispatch(getCrossSell(query.withCrossSell));

  const rows = response?.Results?.OrderItem ?? response?.orderItems ?? [];
  const productId = rows.flatMap((row) => row['@ProductId'] ?? []);
  if (productId.length > 0) {
    if (query.includeProductMetrics) void dispatch(getProductOrderList({ productType, productId }));
    if (query.includeProductViews) void dispatch(getProductViewsItem({ productType, productId }));
    if (query.withReviews) void dispatch(getReviews({ productId, limit: productId.length }));
    if (query.withReviewStatistics) void dispatch(getReviewStatistics({ productId }));
  }

  if (!query.opaque || query.useOptimizedSearch || !response) return response;
  const opaqueQuery = {
    ...query,
    qsOverride: '?opaque=true',
    merchListName: query.opaqueMerchList || 'opaque_hotels',
  };
  try {
    const opaque = await search(opaqueQuery);
    return opaque ? mergeOpaque(response, opaque) : response;
  } catch (error) {
    logger.error('Something went wrong while fetching opaque search results:', error);
    return response;
  }
};

const mergeOpaque = (response: SearchResult, opaque: SearchResult): SearchResult => {
  const merged = <Entry>(read: (result: SearchResult) => Entry[] | undefined, idOf: (entry: Entry) => unknown) =>
    firstOfEach([...(read(response) ?? []), ...(read(opaque) ?? [])], idOf);
  return {
    orderItems: response.orderItems,
    opaqueOrderItems: opaque.orderItems,
    additionalDateAvailability: merged(
      ({ additionalDateAvailability }) => additionalDateAvailability,
      (record) => record?.Product?.Id,
    ),
    refInfo: {
      searchCategories: merged(
        ({ refInfo }) => refInfo?.searchCategories,
        (category) => category['@Id'],
      ),
      searchCategoryGroups: merged(
        ({ refInfo }) => refInfo?.searchCategoryGroups,
        (group) => group['@Id'],
      ),
    },
    query: response.query,
  };
};
