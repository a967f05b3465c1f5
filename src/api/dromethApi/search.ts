import { fetch } from '@/core/fetch';
import { queryParams } from '@/core/util/queryParams';
import { ContentDetail, DATE_AGGREGATION, ProductInfo, PromoInfo, REQUEST_METHOD, SkuInfo } from '../api.constants';
import { parseQSQualifications } from '../api.queryQualifications';
import { PRODUCT_TYPE } from '../records/product.constants';
import {
  isFlags,
  makeClientInfoNode,
  makeJSONPathExclusion,
  makeSearchRequestNode,
  type OptimizedSearch,
} from '../requestNodes';
import { urls } from '../service.urls';
import { getCategoryMap, transformSearchResults, type SearchResponse } from '../transforms/search';
import type { ContentDetail as Detail, Product, RefInfo, SearchQuery, SearchResult } from '../types';
import {
  $post,
  _checkApiResponseForErrors,
  _checkForValidResponse,
  _headers,
  cache,
  getCacheableResults,
  logger,
  qualifierText,
} from './core';

interface SearchBody {
  SearchResponse?: SearchResponse;
}

/**
 * Lists products, or what is on offer for one. The product type goes along with the request when the query names none.
 * A query without a hit gives a result without rows.
 */
export const getSearchResults = async (
  query?: SearchQuery | null,
  productType?: string,
): Promise<SearchResult & { results?: null }> => {
  if (!query) return { results: null, query: null };
  const request = () => requestSearchResults(query, productType);
  if (query.noCache) return request();

  const key = JSON.stringify(query);
  const held = cache.results.get(key);
  if (held) return held;
  const result = await cache.results.load(key, request, ({ orderItems }) => Boolean(orderItems?.length));
  // Callers share a response, but each has callbacks of its own in its query.
  return result.query === query ? result : { ...result, query };
};

const requestSearchResults = async (query: SearchQuery, productType?: string): Promise<SearchResult> => {
  const SearchRequest = makeMainSearch(query);
  logger.info('getSearchResults: executing new fetch for:', query);
  const url = urls().SEARCH_RESULTS + (query.qsOverride ?? qualifierText());
  // This search takes a list of requests, and answers with a single record.
  const body = await $post<SearchBody>(url, [{ SearchRequest }], _headers(query.productType ?? productType));
  logger.info('getSearchResults: RESOLVED JSON FROM RESULT');
  mergeSearchCategoriesInSearchResponse(_checkApiResponseForErrors(body.SearchResponse));
  return { ...transformSearchResults(query, body), query };
};

/** All that is found comes on one page. */
const RESULTS_PER_PAGE = 666;

const defaultSkuInfo = SkuInfo.Flags.FromPrice | SkuInfo.Flags.ColorCode | SkuInfo.Flags.TheaterMaps;

/** The members stand in the order of the service's schema. */
const makeMainSearch = (query: SearchQuery) => {
  const { merchListName, quantity, productInfoFlags, skuInfoFlags = defaultSkuInfo, promoInfoFlags = 0 } = query;
  const dates = { StartDate: startOf(query), EndDate: endOf(query) };
  const exclusions = exclusionsOf(query);
  return {
    ...makeClientInfoNode(query),
    UserProfileInfo: { '@Status': userStatusOf(query) },
    ProductsCriteria: makeProductsCriteria(query),
    MerchandisingListCriteria: merchListName ? { ListCode: [merchListName] } : undefined,
    DateCriteria: dates,
    QuantityCriteria: {
      InventoryUnit: query.roomInfo ?? [
        { GuestCriteria: { AdultType: { '@Quantity': Number.isInteger(quantity) ? quantity : 1 } } },
      ],
    },
    AvailabilityCriteria: { IncludeUnavailable: query.includeUnavailable ?? false },
    InsuranceCriteria: query.insuranceCriteria,
    ResultsDirectives: {
      Aggregate: query.ignoreAggregate ? undefined : { '@Level': aggregateLevelOf(query) },
      Sort: query.sort,
      IncludeRefInfo: {
        IncludeProductInfo:
          productInfoFlags === undefined ? {} : { ProductInfo: ProductInfo.flagsToApiValues(productInfoFlags) },
        IncludeSkuInfo: { SkuInfo: SkuInfo.flagsToApiValues(skuInfoFlags) },
        IncludeCategoryInfo: {},
        IncludeProductMetricsInfo: query.includeProductMetricsInfo,
      },
      IncludePromotionInfo: { PromotionInfo: PromoInfo.flagsToApiValues(promoInfoFlags) },
      IncludeFeaturedOffers: {},
      IncludeAdditionalDateAvailability: {
        DateCriteria: otherDatesOf(query) ?? dates,
        DateAggregation: query.dateAggregation ?? DATE_AGGREGATION.MONTH,
      },
      IncludeCapacity: {},
      IncludeCrossOutPricing: {},
      IncludeNotices: {},
      Page: { '@StartAtResult': 1, '@ResultsPerPage': RESULTS_PER_PAGE },
      ResponseFilters: exclusions.length > 0 ? { JSONPathExclusion: exclusions } : undefined,
    },
  };
};

const startOf = ({ startDateTime, startDate }: SearchQuery) => startDateTime ?? (startDate && `${startDate}T00:00:00`);
const endOf = ({ endDateTime, endDate }: SearchQuery) => endDateTime ?? (endDate && `${endDate}T23:59:59`);
const userStatusOf = ({ memberDeal }: SearchQuery) => (memberDeal ? 'IDENTIFIED' : 'UNIDENTIFIED');

const makeProductsCriteria = ({ skuId, productId, productType, merchListName, category }: SearchQuery) => {
  if (skuId) return { SkuCriteria: { '@SkuId': skuId } };
  if (productId) return { ProductCriteria: { '@ProductId': productId } };
  if (!productType) return undefined;
  return {
    ProductTypeCriteria: {
      '@ProductTypeCode': productType,
      MerchandisingList: merchListName ? { ListCode: merchListName } : undefined,
      Categories: category ? { CategoryId: category } : undefined,
    },
  };
};

const aggregateLevelOf = ({ skuId, productId, aggregateLevel }: SearchQuery) =>
  ((skuId || productId) && aggregateLevel) || 'PRODUCT';

const otherDatesOf = ({ availability, productId, skuId }: SearchQuery) => {
  if (!availability) return undefined;
  if (!productId && !skuId) {
    throw new Error(
      'Additional availability for different dates can only be requested for an individual product search.',
    );
  }
  return { StartDate: `${availability.startDate}T00:00:00`, EndDate: `${availability.endDate}T00:00:00` };
};

const exclusionsOf = (query: SearchQuery) => {
  const { contentDetailFlags } = query;
  const exclusions = makeJSONPathExclusion(query);
  return isFlags(contentDetailFlags)
    ? [...exclusions, { '@Expression': ContentDetail.flagsToApiExclusions(contentDetailFlags) }]
    : exclusions;
};

// The optimized search, whose rows are handed on as the service sends them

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
  return (await validateResponseFn(response)).json();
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

// Categories of products

export const mergeSearchCategoriesInSearchResponse = (response?: SearchResponse): SearchResponse | undefined => {
  const refInfo = response?.Results?.RefInfo;
  if (refInfo?.Categories) {
    for (const product of refInfo.Products?.Product ?? []) mergeSearchCategoriesInContentDetails(product, refInfo);
  }
  return response;
};

/** These have details of their own for all that lists show. */
const typesWithFullDetails: ReadonlySet<string | undefined> = new Set([
  PRODUCT_TYPE.HOTEL,
  PRODUCT_TYPE.SHOW,
  PRODUCT_TYPE.SPORTS_BOOK,
  PRODUCT_TYPE.SPA,
  PRODUCT_TYPE.TOUR,
  PRODUCT_TYPE.ATTRACTION,
]);

/** Groups of which a product has several categories, shown as one detail. */
const gatheredGroups: ReadonlySet<string | undefined> = new Set(['MUSIC', 'VIBE', 'BAR_TYPE']);

/** Adds the categories of a club, restaurant or the like to its details, where lists and filters look for them. */
export const mergeSearchCategoriesInContentDetails = (product: Product, refInfo: RefInfo): void => {
  const { Content: content, '@ProductTypeCode': type } = product;
  if (!content?.Categories?.Category || typesWithFullDetails.has(type)) return;

  const { categoriesById, categoryGroupsById } = getCategoryMap(refInfo);
  content.Details ??= {};
  const details: Detail[] = (content.Details.Detail ??= []);
  const known = new Set(details.map(({ Name }) => Name?.toLowerCase()));
  if (!known.has('location')) details.push({ Name: 'Location', Value: content.LocatedWithin });

  const gathered = new Map<string | undefined, string[]>();
  for (const { '@Id': id, '@GroupId': groupId, ShortDescription } of content.Categories.Category) {
    const name = categoriesById.get(id)?.['@Name'];
    const group = categoryGroupsById.get(groupId);
    if (!name || !group || known.has(name.toLowerCase())) continue;
    if (!gatheredGroups.has(group['@Code'])) {
      details.push({ Name: name, Value: ShortDescription || 'Yes' });
      continue;
    }
    const names = gathered.get(group['@Name']) ?? [];
    gathered.set(group['@Name'], [...names, name]);
  }
  for (const [Name, names] of gathered) details.push({ Name, Value: names.join(', ') });
};
