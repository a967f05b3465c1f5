import { fetch } from '@/core/fetch';
import { queryParams } from '@/core/util/queryParams';
import { DATE_AGGREGATION, REQUEST_METHOD } from '../api.constants';
import { parseQSQualifications } from '../api.queryQualifications';
import { makeSearchRequestNode, type OptimizedSearch } from '../requestNodes';
import { urls } from '../service.urls';
import type { SearchResponse } from '../transforms/search/results';
import type { SearchQuery } from '../types/searches';
import { cache, getCacheableResults } from './cache';
import { _checkForValidResponse, _headers, logger, qualifierText, readJson } from './core';
import { endOf, type SearchBody, startOf, userStatusOf } from './search';

/* The optimized search, whose rows are handed on as the service sends them. */

type OptimizedQuery = SearchQuery & { method?: string; productUrl?: string; session_id?: string; ga_id?: string };

export const getOptimizedSearchResults = async <Query extends OptimizedQuery>(
  query: Query,
  { cacheObj = cache.optimizedResults } = {},
): Promise<{ query: Query } & SearchResponse> => {
  const { SearchResponse } = await getCacheableResults(query, {
    cacheObj,
    resultsFn: doOptimizedRequestSearch,
    name: 'doOptimizedRequestSearch',
    conditionsFn: (body) => Boolean(body.SearchResponse?.Results?.OrderItem?.length),
  });
  return { query, ...SearchResponse };
};

export const doOptimizedRequestSearch = async (
  query: OptimizedQuery,
  { baseUrl = urls().SEARCH_RESULTS, fetchFn = fetch, validateResponseFn = _checkForValidResponse } = {},
): Promise<SearchBody> => {
  const { method = REQUEST_METHOD.POST } = query;
  if (method !== REQUEST_METHOD.GET && method !== REQUEST_METHOD.POST) {
    throw new Error('Unsuppored request method specified.');
  }
  logger.info('doOptimizedRequestSearch: executing new fetch for:', query);

  const qualifiers = qualifierText();
  const dates = { startDateTime: startOf(query), endDateTime: endOf(query) };
  const search = {
    ...query,
    ...parseQSQualifications(qualifiers),
    ...dates,
    additionalStartDateTime: dates.startDateTime,
    additionalEndDateTime: dates.endDateTime,
    aggregateLevel: query.aggregateLevel ?? 'PRODUCT',
    dateAggregation: query.dateAggregation ?? DATE_AGGREGATION.MONTH,
    includeCapacity: true,
    includeCrossOutPricing: true,
    includeFeaturedOffers: true,
    includeNotices: true,
    includeUnavailable: query.includeUnavailable ?? false,
    page: { startAtResult: 1, resultsPerPage: 1000 },
    userStatus: userStatusOf(query),
  };
  const [url, body] =
    method === REQUEST_METHOD.GET
      ? [`${baseUrl}${baseUrl.endsWith('&') ? '' : '?'}${_makeRequestSearchDataQueryParams(search)}`]
      : [baseUrl + qualifiers, JSON.stringify(makeSearchRequestNode(search))];
  const response = await fetchFn(url, { method, headers: _headers(query.productType), body });
  return readJson(await validateResponseFn(response));
};

const _makeRequestSearchDataQueryParams = (search: OptimizedSearch & { session_id?: string; ga_id?: string }) => {
  const { additionalStartDateTime: from, additionalEndDateTime: until, dateAggregation } = search;
  return queryParams({
    start_date: search.startDateTime,
    end_date: search.endDateTime,
    date_avail: from && `true:${[from, until, dateAggregation].filter(Boolean).join(',')}`,
    aggregate: search.aggregateLevel,
    capacity: search.includeCapacity,
    cross_out_pricing: search.includeCrossOutPricing,
    featured_offers: search.includeFeaturedOffers,
    include_notices: search.includeNotices,
    include_unavail: search.includeUnavailable,
    page_size: search.page?.resultsPerPage,
    page: search.page?.startAtResult,
    merch_list: search.merchListName,
    product_type: search.productType,
    user_profile_status: search.userStatus,
    quantity: search.quantity ?? 1,
    session_id: search.session_id,
    ga_id: search.ga_id,
  });
};
