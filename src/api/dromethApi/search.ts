import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { ContentDetail, DATE_AGGREGATION, ProductInfo, PromoInfo, SkuInfo } from '../api.constants';
import { isFlags, makeAdultsNode, makeClientInfoNode, makeJSONPathExclusion } from '../requestNodes';
import { urls } from '../service.urls';
import { type SearchResponse, transformSearchResults } from '../transforms/search/results';
import type { SearchQuery, SearchResult } from '../types/searches';
import { cache } from './cache';
import { _checkApiResponseForErrors, _headers, $post, logger, qualifierText } from './core';
import { mergeSearchCategoriesInSearchResponse } from './productCategories';

export interface SearchBody {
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
  // Callers that share a pending request each get their own query. A cached result has the query that loaded it.
  return result.query === query ? result : { ...result, query };
};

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

const requestSearchResults = async (query: SearchQuery, productType?: string): Promise<SearchResult> => {
  const SearchRequest = makeMainSearch(query);
  logger.info('getSearchResults: executing new fetch for:', query);
  const url = urls().SEARCH_RESULTS + (query.qsOverride ?? qualifierText());
  // This search takes a list of requests, but its response is a single record.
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
      InventoryUnit: query.roomInfo ?? [makeAdultsNode(isFlags(quantity) ? quantity : 1)],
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

export const startOf = ({ startDateTime, startDate }: SearchQuery) =>
  startDateTime ?? (startDate && `${startDate}T00:00:00`);
export const endOf = ({ endDateTime, endDate }: SearchQuery) => endDateTime ?? (endDate && `${endDate}T23:59:59`);
export const userStatusOf = ({ memberDeal }: SearchQuery) => (memberDeal ? 'IDENTIFIED' : 'UNIDENTIFIED');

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
