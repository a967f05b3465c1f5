import { EMPTY_LIST } from '@/core/util/empty';
import { queryParams } from '@/core/util/queryParams';
import { ProductInfo, REQUEST_METHOD, SkuInfo } from '../api.constants';
import { isFlags, makeClientInfoNode, PRIMARY_IMAGES_ONLY } from '../requestNodes';
import { urls } from '../service.urls';
import { getGAId, getSessionId } from '../session.cookies';
import { _transformReviewStatistics, type ProductStatistics, type ReviewStatisticsResult } from '../transforms/reviews';
import type { CatalogResponse } from '../transforms/search';
import type {
  Content,
  Id,
  OneOrMany,
  OrderItem,
  Product,
  Promotion,
  RefInfo,
  RoomCriteria,
  SearchQuery,
  ServiceDateTime,
  WithErrors,
} from '../types';
import { $post, _checkApiResponseForErrors, _headers, cache, getJson, headers, logger, postJson, send } from './core';

// Lists of products that the seller puts together

export type MerchandisingResult = {
  /** Absent on the response to several codes, which has a child for each. */
  '@Code'?: string;
  '@Name'?: string;
  '@MoreProductsLink'?: string;
  '@MoreProductsLinkLabel'?: string;
  Items?: {
    Item?: {
      '@ProductId'?: Id;
      '@ItemId'?: string;
      '@Rank'?: number;
      '@StartDate'?: ServiceDateTime;
      Promotions?: { Promotion?: Promotion[] };
    }[];
  };
  Children?: { MerchandisingResult?: MerchandisingResult[] };
};

type ListsByCode = Record<string, MerchandisingResult>;
type ProductsById = Record<string, Product>;

interface MerchandisingResponse {
  MerchandisingResponse?: WithErrors & { MerchandisingResult?: MerchandisingResult; RefInfo?: RefInfo };
}

interface Visit {
  sessionId?: string;
  gaId?: string;
  clientContext?: string;
}

interface ListQuery extends Visit {
  productInfoFlags?: number;
  skuInfoFlags?: number;
  includeLocationInfo?: boolean;
  includeCategoryInfo?: boolean;
  resultGrouping?: string;
  sort?: SearchQuery['sort'];
}

export interface MerchListQuery extends ListQuery {
  merchListCode?: string;
  merchListCodes?: readonly string[];
  queryType?: string;
  rows?: number;
  includePromotionInfo?: boolean;
}

export const getMerchList = async (
  query: MerchListQuery,
): Promise<{ merchListsByCode: ListsByCode; refInfoById: ProductsById }> => {
  const { merchListCode, merchListCodes = merchListCode && [merchListCode], rows } = query;
  if (!merchListCodes) throw new Error('Missing merch list code');
  const { MerchandisingResponse } = await postJson<MerchandisingResponse>(urls().REQUEST_MERCHANDISING_LIST, {
    MerchandisingListRequest: {
      '@QueryType': query.queryType ?? 'FROM_PRICE',
      '@ResultGrouping': query.resultGrouping ?? 'DEFAULT',
      ...makeClientInfoNode(query),
      ListSelection: { ListCode: merchListCodes },
      ResultsDirectives: {
        Sort: query.sort,
        IncludeRefInfo: makeIncludeRefInfo(query),
        IncludePromotionInfo: query.includePromotionInfo ? {} : undefined,
        ...(rows && {
          Page: { '@StartAtResult': 1, '@ResultsPerPage': rows },
          ResponseFilters: { JSONPathExclusion: [{ '@Expression': PRIMARY_IMAGES_ONLY }] },
        }),
      },
    },
  });
  _checkApiResponseForErrors(MerchandisingResponse);
  return {
    merchListsByCode: _transformMerchResult(MerchandisingResponse?.MerchandisingResult),
    refInfoById: _transformMerchRefInfo(MerchandisingResponse?.RefInfo),
  };
};

export interface CrossSellQuery extends ListQuery {
  crossSellListCode?: string;
  crossSellListCodes?: readonly string[];
  /** With "AVAILABILITY_SEARCH" only what can be had between the two days. */
  crossSellType?: string;
  startDate?: string;
  endDate?: string;
  /** What the shopper has chosen already. */
  orderItems?: readonly OrderItem[];
  maxProducts?: number;
}

export interface CrossSell {
  crossSellByCode: ListsByCode;
  refInfoById: ProductsById;
}

/** What goes with a cart. */
export const getCrossSell = async (query: CrossSellQuery): Promise<CrossSell> => {
  const { crossSellListCode, crossSellListCodes = crossSellListCode && [crossSellListCode] } = query;
  if (!crossSellListCodes) throw new Error('Missing cross sell list code');
  const { crossSellType = 'FROM_PRICE', startDate, endDate } = query;
  const isForDates = crossSellType === 'AVAILABILITY_SEARCH' && startDate && endDate;

  return cache.crossSells.load(JSON.stringify(query), async () => {
    const { MerchandisingResponse } = await postJson<MerchandisingResponse>(urls().REQUEST_CROSSSELL, {
      CrossSellRequest: {
        '@QueryType': crossSellType,
        '@ResultGrouping': query.resultGrouping ?? 'DEFAULT',
        '@DefaultMaxProducts': query.maxProducts ?? 14,
        ...makeClientInfoNode(query),
        ListSelection: { ListCode: crossSellListCodes },
        AvailabilityQuery: isForDates
          ? {
              DateCriteria: { StartDate: `${startDate}T00:00:00`, EndDate: `${endDate}T00:00:00` },
              QuantityCriteria: { InventoryUnit: [adults(1)] },
            }
          : undefined,
        ResultsDirectives: { Sort: query.sort, IncludeRefInfo: makeIncludeRefInfo(query) },
        ContextItems: { OrderItem: query.orderItems ?? [] },
      },
    });
    _checkApiResponseForErrors(MerchandisingResponse);
    return {
      crossSellByCode: _transformMerchResult(MerchandisingResponse?.MerchandisingResult),
      refInfoById: _transformMerchRefInfo(MerchandisingResponse?.RefInfo),
    };
  });
};

const adults = (quantity: number): RoomCriteria => ({ GuestCriteria: { AdultType: { '@Quantity': quantity } } });

const makeIncludeRefInfo = (query: ListQuery) => {
  const { productInfoFlags, skuInfoFlags, includeLocationInfo, includeCategoryInfo } = query;
  const info = {
    IncludeProductInfo: isFlags(productInfoFlags)
      ? { ProductInfo: ProductInfo.flagsToApiValues(productInfoFlags) }
      : undefined,
    IncludeSkuInfo: isFlags(skuInfoFlags) ? { SkuInfo: SkuInfo.flagsToApiValues(skuInfoFlags) } : undefined,
    IncludeLocationInfo: includeLocationInfo ? {} : undefined,
    IncludeCategoryInfo: includeCategoryInfo ? {} : undefined,
  };
  return Object.values(info).some(Boolean) ? info : undefined;
};

export const _transformMerchResult = (result: MerchandisingResult = {}): ListsByCode => {
  const lists = result['@Code'] || !result.Children ? [result] : (result.Children.MerchandisingResult ?? []);
  return Object.fromEntries(lists.map((list) => [list['@Code'], list]));
};

export const _transformMerchRefInfo = ({ Products }: RefInfo = {}): ProductsById =>
  Object.fromEntries((Products?.Product ?? []).map((product) => [product['@Id'], product]));

// What shoppers do

/** Reports what a shopper looks at. The body of the response says nothing. */
export const userActions = async (sessionId: string, userId: string, body: object): Promise<Response> => {
  const [user, session] = [userId, sessionId].map(encodeURIComponent);
  const options = { method: REQUEST_METHOD.POST, headers, body: JSON.stringify(body) };
  return send(`${urls().USER_ACTIONS}/${user}/${session}`, options);
};

export type PromotionViews = { promotions?: Record<string, number> };

export const getPromotionViews = async ({
  promoIds,
  actionType,
  session_id = getSessionId(),
  ga_id = getGAId(),
}: {
  promoIds?: OneOrMany<Id>;
  actionType?: string;
  session_id?: string;
  ga_id?: string;
}): Promise<PromotionViews> => {
  if (!promoIds) throw new Error('At lease one promoId is required in query');
  const query = queryParams({ promo_id: promoIds, session_id, ga_id, action_type: actionType });
  return getJson(`${urls().PROMOTION_VIEWS}?${query}`, { headers });
};

export type EmailSubscription = { EmailSubscriptionResponse?: WithErrors & { Status?: string } };

export const manageEmailSubscription = async (email?: string, action = 'subscribe'): Promise<EmailSubscription> => {
  if (!email) throw new Error('Email is required in query');
  return postJson(urls().EMAIL_SUBSCRIPTION, {
    EmailSubscriptionRequest: { EmailSubscription: { EmailAddress: email, Action: action } },
  });
};

// Products

/** From the seller's own copy of the reviews' figures. */
export const getReviewStatistics = async ({
  productId,
}: {
  productId?: OneOrMany<Id>;
}): Promise<ReviewStatisticsResult> => {
  const ids = [productId || []].flat().map(encodeURIComponent);
  if (ids.length === 0) return {};
  return cache.reviewStatistics.load(JSON.stringify({ productId }), async () => {
    const url = `${urls().REVIEW_STATISTICS}/${ids.join(',')}`;
    const { Results = [] } = await getJson<{ Results?: ProductStatistics[] }>(url);
    return { TotalResults: Results.length, ..._transformReviewStatistics(Results) };
  });
};

export interface RecentProduct {
  productId?: Id;
  productType?: string;
  productName?: string;
  content?: Content;
  reviews?: number;
  starRating?: number;
  location?: string;
  url?: string;
  sellable?: boolean;
}

export interface RecentProducts {
  productsData?: RecentProduct[];
  products?: null;
}

const recentProductInfo = [
  'PropertyName',
  'Images',
  'CustomerRating',
  'CustomerReviewCount',
  'Details',
  'URL',
  'Sellable',
].map((name) => ({ '@Name': name }));

/** What is shown of products that the shopper has looked at. */
export const getRecentProducts = async ({
  products,
  ...visit
}: Visit & { products?: readonly { productId?: Id }[] }): Promise<RecentProducts> => {
  if (!Array.isArray(products)) throw new Error('Invalid product data.');
  if (products.length === 0) return { products: null };
  const request = async () => {
    const { CatalogResponse } = await postJson<{ CatalogResponse?: CatalogResponse }>(urls().CATALOG, {
      CatalogRequest: {
        ...makeClientInfoNode(visit),
        ProductsCriteria: products.map(({ productId }) => ({ ProductCriteria: { '@ProductId': productId } })),
        ResultsDirectives: { IncludeInfo: { IncludeProductInfo: { ProductInfo: recentProductInfo } } },
      },
    });
    return { productsData: _transformRecentProductsResult(_checkApiResponseForErrors(CatalogResponse)) };
  };
  return cache.recentProducts.load(JSON.stringify(products), request, ({ productsData }) => !!productsData?.length);
};

export const _transformRecentProductsResult = ({ ProductTypes }: CatalogResponse = {}): RecentProduct[] =>
  (ProductTypes?.ProductType ?? []).flatMap(({ '@Code': productType, Products }) =>
    (Products?.Product ?? []).map((product) => {
      const { Content: content } = product;
      const locations = content?.Details?.Detail?.find(({ Name }) => Name === 'Locations');
      return {
        productId: product['@Id'],
        productType,
        productName: product.Name,
        content,
        reviews: content?.CustomerReviewCount,
        starRating: content?.CustomerRating,
        location: product['@PropertyName'] ?? locations?.Value,
        url: content?.URL,
        sellable: product['@Sellable'],
      };
    }),
  );

export interface RateCalendarQuery extends Visit {
  productId?: Id;
  skuId?: OneOrMany<Id>;
  startDateTime?: ServiceDateTime;
  endDateTime?: ServiceDateTime;
  /** "JANUARY" */
  startMonth?: string;
  startYear?: number;
  numberOfMonths?: number;
  memberDeal?: boolean;
  /** One entry a room: two adults when it is missing. */
  inventoryUnit?: readonly RoomCriteria[];
  merchList?: string;
}

export type RateCalendar = {
  RateCalendarResponse?: WithErrors & {
    /** One a month. */
    RateCalendar?: { MonthlyRates?: { MonthlyRate?: { '@date'?: ServiceDateTime; '@roundedRate'?: number }[] } }[];
  };
};

/** The lowest rate of a hotel for each night. */
export const getRateCalendar = async (query: RateCalendarQuery): Promise<RateCalendar> => {
  const { productId, skuId, startDateTime, endDateTime, merchList } = query;
  if (!startDateTime || !endDateTime || !productId) throw new Error('Missing start and end date');
  const hasSku = Array.isArray(skuId) ? skuId.length > 0 : skuId;
  const body = {
    RateCalendarRequest: {
      '@StartMonth': query.startMonth,
      '@StartYear': query.startYear,
      '@NumberOfMonths': query.numberOfMonths ?? 1,
      SearchRequest: {
        ...makeClientInfoNode(query),
        UserProfileInfo: { '@Status': query.memberDeal ? 'IDENTIFIED' : 'UNIDENTIFIED' },
        ProductsCriteria: hasSku
          ? { SkuCriteria: { '@SkuId': skuId } }
          : { ProductCriteria: { '@ProductId': productId } },
        MerchandisingListCriteria: { ListCode: merchList },
        DateCriteria: { StartDate: startDateTime, EndDate: endDateTime },
        QuantityCriteria: { InventoryUnit: query.inventoryUnit ?? [adults(2)] },
      },
    },
  };
  return cache.rateCalendars.load(JSON.stringify(query), async () => {
    const response = await postJson<RateCalendar>(urls().REQUEST_RATE_CALENDAR, body, _headers('hotel'));
    _checkApiResponseForErrors(response.RateCalendarResponse);
    return response;
  });
};

/** Without an item when the quantity cannot be had. */
export type ItemQuantityResponse = { UpdateItemQuantityResponse?: WithErrors & { OrderItem?: OrderItem } };

/** The same tickets or rooms in other quantities, each with the id that stands for it. */
export const updateItemQuantity = async ({
  items = [],
  makeClientInfoNodeFn = makeClientInfoNode,
}: {
  items?: readonly { ItemId?: string; Quantity?: number }[];
  makeClientInfoNodeFn?: () => object;
}): Promise<ItemQuantityResponse[]> =>
  Promise.all(
    items.map(({ ItemId, Quantity }) =>
      $post<ItemQuantityResponse>(urls().UPDATE_ITEM_QUANTITY, {
        UpdateItemQuantityRequest: { ...makeClientInfoNodeFn(), ItemId, Quantity },
      }),
    ),
  );

// Reference data

export type AncillaryElement = {
  '@Id'?: Id;
  '@Name'?: string;
  Properties?: { Property?: { '@Name'?: string; $?: string }[] };
};

interface AncillaryResponse {
  AncillaryDataResponse?: WithErrors & { AncillaryData?: { Elements?: { Element?: AncillaryElement[] } } };
}

/** "Airports", "Airlines" or "Aircraft". */
export const getAncillaryData = async ({
  dataName,
}: {
  dataName?: string;
}): Promise<AncillaryElement[] | undefined> => {
  if (!dataName) throw new Error('An ancillary data type is required.');
  return cache.ancillaryData.load(dataName, async () => {
    const body = { AncillaryDataRequest: { AncillaryDataName: dataName } };
    const response = await postJson<AncillaryResponse>(urls().REQUEST_ANCILLARY_DATA, body);
    return _checkApiResponseForErrors(response.AncillaryDataResponse)?.AncillaryData?.Elements?.Element;
  });
};

export type AirportSuggestion = { code?: string; name?: string; city?: string };

export type AirportSuggestions =
  readonly AirportSuggestion[] | { suggestions?: readonly AirportSuggestion[]; query?: string | null };

export const getAirportCodeSuggestions = async ({ query }: { query?: string }): Promise<AirportSuggestions> => {
  if (!query) return { suggestions: [], query: null };
  return cache.airports.load(query, async () => {
    const url = `${urls().AIRPORT_SUGGESTIONS}?${queryParams({ q: query })}`;
    const text = await (await send(url, { credentials: 'same-origin' })).text();
    logger.info('RESOLVED JSON FROM RESULT');
    // A script that calls a function with the list: "back([…]);"
    return text ? JSON.parse(text.slice(5, -2)) : EMPTY_LIST;
  });
};

export const getEventCalendarHTML = async ({ url }: { url?: string }): Promise<string | null> =>
  url ? cache.pages.load(url, async () => (await send(url)).text()) : null;
