import {
  ContentDetail,
  DATE_AGGREGATION,
  ImageSize,
  ImageTag,
  ProductInfo,
  PromoInfo,
  SkuInfo,
} from '@/api/api.constants';
import type { ProductDetailsQuery, RoomCriteria, SearchQuery } from '@/api/types/searches';
import type { Id } from '@/api/types/values';
import { getConfig } from '@/core/config/app.config';
import { defaultSearchDates } from '@/core/config/productTypeConfig.readers';
import type { ProductType } from '@/core/config/productTypes';
import { getPacificOrbelDate, MILLIS_IN, type OrbelDate } from '@/core/dates';

/*
 * The queries with which screens search. The client caches each response by the text of its query, so equal searches
 * must have equal queries.
 */

interface Results {
  productType: ProductType;
  startDate: OrbelDate;
  endDate: OrbelDate;
  /** The list to search when neither a link nor an experiment names one. */
  defaultMerchList?: string;
  /** Then it is never taken for the default listing, which comes page by page. */
  noDefaultSearchFn?: boolean;
}

/** For all products of a type. */
export const makeSRPQuery = ({
  productType,
  startDate,
  endDate,
  defaultMerchList,
  noDefaultSearchFn = false,
}: Results): SearchQuery => ({
  productType,
  memberDeal: false,
  startDate: startDate.toApi(),
  endDate: endDate.toApi(),
  productInfoFlags: RESULT_INFO,
  contentDetailFlags:
    ContentDetail.Flags.Vibe |
    ContentDetail.Flags.Male_entry_from |
    ContentDetail.Flags.Female_entry_from |
    ContentDetail.Flags.Transportation_type |
    ContentDetail.Flags.Location |
    ContentDetail.Flags.Locations,
  ...(getConfig('supportsImageTags')
    ? { imageTagFlags: ImageTag.Flags.SEARCH | ImageTag.Flags.SquareLarge }
    : { imageSizeFlags: ImageSize.Flags.SquareLarge | ImageSize.Flags.Medium }),
  primaryImagesOnly: true,
  rows: 200,
  dateAggregation: DATE_AGGREGATION.DAY,
  includeUnavailable: true,
  isDefaultSearchFn: noDefaultSearchFn ? undefined : isDefaultSearch,
  defaultMerchList,
});

/** What is told of each product in a list. */
export const RESULT_INFO =
  ProductInfo.Flags.Sellable |
  ProductInfo.Flags.FromPrice |
  ProductInfo.Flags.CustomerRating |
  ProductInfo.Flags.PropertyName |
  ProductInfo.Flags.Categories |
  ProductInfo.Flags.Address |
  ProductInfo.Flags.Images |
  ProductInfo.Flags.Details;

interface Details {
  productId: Id;
  productType?: ProductType;
  startDate: OrbelDate;
  endDate: OrbelDate;
  /** One entry a room. */
  roomInfo?: RoomCriteria[];
  memberDeal?: boolean;
  noCache?: boolean;
  defaultMerchList?: string;
  /** Loads the response into the client's cache alone. */
  prefetch?: boolean;
  /** For a hotel whose name is told after the booking. */
  opaque?: boolean;
  includeUnavailable?: boolean;
}

/** For the dates, tickets or rooms and prices of one product. */
export const makePDPQuery = ({
  productId,
  productType,
  startDate,
  endDate,
  roomInfo,
  memberDeal,
  noCache,
  defaultMerchList,
  prefetch,
  opaque = false,
  includeUnavailable = true,
}: Details): ProductDetailsQuery => {
  const isHotel = productType === 'HOTEL';
  return {
    prefetch,
    startDate: startDate.toApi(),
    endDate: endDate.toApi(),
    sort: isHotel ? { '@By': 'PRICE' } : undefined,
    roomInfo,
    productId: String(productId),
    skuInfoFlags: isHotel
      ? SkuInfo.Flags.Images | SkuInfo.Flags.Description | SkuInfo.Flags.FromPrice
      : SkuInfo.Flags.FromPrice | SkuInfo.Flags.ColorCode | SkuInfo.Flags.TheaterMaps,
    promoInfoFlags: PromoInfo.Flags.MarketingDescription | PromoInfo.Flags.Terms,
    availability: {
      startDate: getPacificOrbelDate().toApi(),
      endDate: getPacificOrbelDate({ offsetMilliseconds: MILLIS_IN.y }).toApi(),
    },
    includeUnavailable,
    defaultMerchList,
    noCache,
    memberDeal,
    qsOverride: opaque ? '?opaque=true' : undefined,
  };
};

export const makeShowPDPQuery = (details: Details): ProductDetailsQuery =>
  makePDPQuery({ ...details, productType: details.productType ?? 'SHOW' });

/** What a search is compared with, for whoever has a configuration of their own. */
interface Defaults {
  getDefaultDatesFn?: typeof defaultSearchDates;
  getConfigFn?: (path: readonly string[]) => unknown;
}

/** Whether a search is the one that the app starts from. */
export const isDefaultSearch = ({
  productType,
  startDate,
  endDate,
  category,
  merchListName,
  getDefaultDatesFn = defaultSearchDates,
  getConfigFn = getConfig,
}: SearchQuery & Defaults): boolean => {
  const dates = productType && getDefaultDatesFn(productType);
  if (!dates) return false;
  return (
    startDate === dates.startDate.toApi() &&
    endDate === dates.endDate.toApi() &&
    (!category || category.toString() === '') &&
    getConfigFn([productType, 'searchResults', 'merchList']) === merchListName
  );
};
