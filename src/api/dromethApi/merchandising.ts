import { ProductInfo, SkuInfo } from '../api.constants';
import { isFlags, makeAdultsNode, makeClientInfoNode, PRIMARY_IMAGES_ONLY, type Visit } from '../requestNodes';
import { urls } from '../service.urls';
import type { WithErrors } from '../types/errors';
import type { OrderItem, Promotion } from '../types/orderItems';
import type { Product, RefInfo } from '../types/products';
import type { SearchQuery } from '../types/searches';
import type { Id, ServiceDateTime } from '../types/values';
import { ResponseCache } from './cache';
import { postForRecord } from './core';

/* Lists of products that the seller puts together. */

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

type MerchandisingResponse = WithErrors & { MerchandisingResult?: MerchandisingResult; RefInfo?: RefInfo };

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
  const { lists, refInfoById } = await requestLists(urls().REQUEST_MERCHANDISING_LIST, {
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
  return { merchListsByCode: lists, refInfoById };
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

const crossSells = new ResponseCache<CrossSell>();

/** What goes with a cart. */
export const getCrossSell = async (query: CrossSellQuery): Promise<CrossSell> => {
  const { crossSellListCode, crossSellListCodes = crossSellListCode && [crossSellListCode] } = query;
  if (!crossSellListCodes) throw new Error('Missing cross sell list code');
  const { crossSellType = 'FROM_PRICE', startDate, endDate } = query;
  const isForDates = crossSellType === 'AVAILABILITY_SEARCH' && startDate && endDate;

  return crossSells.load(JSON.stringify(query), async () => {
    const { lists, refInfoById } = await requestLists(urls().REQUEST_CROSSSELL, {
      CrossSellRequest: {
        '@QueryType': crossSellType,
        '@ResultGrouping': query.resultGrouping ?? 'DEFAULT',
        '@DefaultMaxProducts': query.maxProducts ?? 14,
        ...makeClientInfoNode(query),
        ListSelection: { ListCode: crossSellListCodes },
        AvailabilityQuery: isForDates
          ? {
              DateCriteria: { StartDate: `${startDate}T00:00:00`, EndDate: `${endDate}T00:00:00` },
              QuantityCriteria: { InventoryUnit: [makeAdultsNode(1)] },
            }
          : undefined,
        ResultsDirectives: { Sort: query.sort, IncludeRefInfo: makeIncludeRefInfo(query) },
        ContextItems: { OrderItem: query.orderItems ?? [] },
      },
    });
    return { crossSellByCode: lists, refInfoById };
  });
};

const requestLists = async (url: string, body: object) => {
  const response = await postForRecord<MerchandisingResponse>(url, 'MerchandisingResponse', body);
  return {
    lists: _transformMerchResult(response?.MerchandisingResult),
    refInfoById: _transformMerchRefInfo(response?.RefInfo),
  };
};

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

export const _transformMerchResult = (result?: MerchandisingResult | null): ListsByCode => {
  const lists = result?.['@Code'] ? [result] : (result?.Children?.MerchandisingResult ?? []);
  return Object.fromEntries(lists.map((list) => [list['@Code'], list]));
};

export const _transformMerchRefInfo = (refInfo?: RefInfo | null): ProductsById =>
  Object.fromEntries((refInfo?.Products?.Product ?? []).map((product) => [product['@Id'], product]));
