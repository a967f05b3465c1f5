import type { ProductType } from '@/core/config/productTypes';
import type { Order } from './orders';
import type { Category, CategoryGroup, ProductAvailability } from './products';
import type { ProductInfo, SearchRow } from './productSummaries';
import type { Address, Id, OneOrMany, ServiceDateTime } from './values';

/** What to search for, and what to send along. The flags are sums of the values of the client's flag tables. */
export type SearchQuery = {
  productType?: ProductType;
  productId?: Id;
  skuId?: OneOrMany<Id>;
  category?: OneOrMany<Id>;

  /** Days: "2020-03-05". The date-times win where both are given. */
  startDate?: string;
  endDate?: string;
  startDateTime?: ServiceDateTime;
  endDateTime?: ServiceDateTime;
  /** The days for which availability is told beside the results; only for one product or SKU. */
  availability?: { startDate?: string; endDate?: string };
  dateAggregation?: string;

  quantity?: number;
  /** One entry a room. */
  roomInfo?: RoomCriteria[];
  includeUnavailable?: boolean;
  memberDeal?: boolean;
  insiderPricing?: boolean;
  aggregateLevel?: string;
  ignoreAggregate?: boolean;
  sort?: { '@By'?: string; '@Order'?: string };

  merchListName?: string;
  /** The list to use when neither the link nor the shopper's choice names one. */
  defaultMerchList?: string;

  productInfoFlags?: number;
  skuInfoFlags?: number;
  promoInfoFlags?: number;
  contentDetailFlags?: number;
  imageSizeFlags?: number;
  imageTagFlags?: number;
  primaryImagesOnly?: boolean;
  includeProductMetricsInfo?: unknown;
  productMetricsPeriodInDays?: number;
  insuranceCriteria?: InsuranceCriteria;

  /** Page of the default listing; other searches bring everything. */
  rows?: number;
  startAtIndex?: number;

  /** Bypasses the cache and the sharing of pending requests. */
  noCache?: boolean;
  /** Replaces the qualifier text of the address. */
  qsOverride?: string;
  sessionId?: string;
  gaId?: string;
  clientContext?: string;

  useOptimizedSearch?: boolean;
  includeProductMetrics?: boolean;
  includeProductViews?: boolean;
  withReviews?: boolean;
  withReviewStatistics?: boolean;
  withCrossSell?: { crossSellListCode?: string; [member: string]: unknown };
  opaque?: boolean;
  opaqueMerchList?: string;

  isDefaultSearchFn?: (query: SearchQuery) => boolean;
  handleAnalyticsPageview?: (ignored: undefined, shown: { merchListName?: string }) => void;
};

/** What trip insurance is to cover: an order, or just an amount. */
export type InsuranceCriteria = {
  Coverage?: { Amount?: number; Order?: Order };
  Traveler?: { Address?: Pick<Address, 'State' | 'CountryCode'> };
};

/** For the dates, tickets and prices of one product. */
export type ProductDetailsQuery = SearchQuery & {
  /** Loads the response into the client's cache and stores nothing. */
  prefetch?: boolean;
  addRecentProduct?: boolean;
};

export type RoomCriteria = {
  GuestCriteria?: {
    AdultType?: { '@Quantity'?: number };
    ChildType?: { '@Age'?: number }[];
  };
};

/** The result of a search. It has no field but `query` when the service found nothing to refer to. */
export type SearchResult<Query = SearchQuery> = {
  orderItems?: SearchRow[];
  opaqueOrderItems?: SearchRow[];
  additionalDateAvailability?: (ProductAvailability | undefined)[];
  refInfo?: { searchCategories: Category[]; searchCategoryGroups: CategoryGroup[] };
  /** Only when the query names one product. */
  productInfo?: ProductInfo;
  /** Product id to the ids of the SKUs with insider pricing. */
  insiderPricing?: Record<string, Id[]>;
  query?: Query | null;
};
