import { findFromPricingForProduct, flattenProductAggregatedInfo, listedOfferOf } from '../../records/product.helpers';
import type { WithErrors } from '../../types/errors';
import type { OrderItem } from '../../types/orderItems';
import type { ProductAvailability, RefInfo } from '../../types/products';
import type { ProductInfo, SearchRow, SkuInfo } from '../../types/productSummaries';
import type { SearchQuery, SearchResult } from '../../types/searches';
import type { Id } from '../../types/values';
import { getCategoryMap } from './categories';
import { orderCountsOf } from './orderCounts';
import { flattenAndMapProductInfo, listedFieldsOf } from './products';

/*
 * The service tells products, ticket types and categories once, beside the rows that refer to them. Here they are put
 * together into the flat records that the store keeps. The response is used up by it: parts of it are changed and live
 * on in the result.
 */

export type SearchResponse = WithErrors & {
  Results?: {
    OrderItem?: OrderItem[];
    RefInfo?: RefInfo;
    AdditionalDateAvailability?: { ProductAvailability?: ProductAvailability[] };
  };
};

type Form = Pick<SearchQuery, 'ignoreAggregate' | 'aggregateLevel' | 'insiderPricing'>;

/** A list of products, or what is on offer for one; without any field when the service refers to nothing. */
export const transformSearchResults = (
  { ignoreAggregate, aggregateLevel, insiderPricing }: Form,
  { SearchResponse }: { SearchResponse?: SearchResponse },
): SearchResult => {
  const { RefInfo: refInfo, OrderItem: rows, AdditionalDateAvailability: dates } = SearchResponse?.Results ?? {};
  if (!refInfo) return {};
  const orderItems = [...(rows ?? [])];

  if (!ignoreAggregate && (!aggregateLevel || aggregateLevel === 'PRODUCT')) {
    return {
      orderItems: withSummaries(orderItems, refInfo),
      ...(dates?.ProductAvailability && { additionalDateAvailability: dates.ProductAvailability }),
      refInfo: {
        searchCategories: refInfo.Categories?.Category ?? [],
        searchCategoryGroups: refInfo.CategoryGroups?.CategoryGroup ?? [],
      },
    };
  }

  const productInfo = offersOfProduct(orderItems, refInfo);
  return {
    orderItems,
    ...(productInfo && { productInfo: { ...productInfo, ...dates } }),
    ...(ignoreAggregate && insiderPricing && orderItems.length > 0 && { insiderPricing: insiderSkus(orderItems) }),
  };
};

/**
 * The rows, the first of each product with what lists show of the product. Such a row is made anew: had the parsed one
 * grown, it would be slow to copy ever after, and selectors copy rows often. For so many fields, `Object.assign` takes a
 * fraction of the time of a spread in browsers; phones would be a little faster with the spread.
 */
const withSummaries = (rows: SearchRow[], refInfo: RefInfo): SearchRow[] => {
  const firstRows = new Map<Id | undefined, number>();
  rows.forEach((row, index) => {
    if (!firstRows.has(row['@ProductId'])) firstRows.set(row['@ProductId'], index);
  });

  const context = { categoryMap: getCategoryMap(refInfo), orderCountsByProductId: orderCountsOf(refInfo) };
  for (const productInfo of refInfo.Products?.Product ?? []) {
    const index = firstRows.get(productInfo['@Id']);
    const row = index !== undefined && rows[index];
    if (!row) continue;
    const { ProductBasePriceFull, ...prices } = findFromPricingForProduct({
      orderItems: [row],
      productId: row['@ProductId'],
    });
    rows[index] = Object.assign({}, row, listedFieldsOf({ productInfo, ...context }), listedOfferOf(row), prices);
  }
  return rows;
};

const offersOfProduct = (rows: readonly OrderItem[], refInfo: RefInfo): ProductInfo | undefined => {
  const [productInfo] = refInfo.Products?.Product ?? [];
  if (!productInfo) return undefined;
  const skus = (refInfo.Skus?.Sku ?? []).map(({ '@Id': id, '@ColorCode': ColorCode, Content }) => {
    return [id, { ColorCode, Description: Content?.Description, Images: Content?.Images }] as const;
  });
  const skuInfo: Record<Id, SkuInfo> = Object.fromEntries(skus);
  const colors = rows.map((row) => [row['@EquivalencyKey'], skuInfo[row['@SkuId'] ?? '']?.ColorCode] as const);

  return {
    ...flattenAndMapProductInfo({
      productInfo,
      categoryMap: getCategoryMap(refInfo),
      orderCountsByProductId: orderCountsOf(refInfo),
    }),
    // Of several rows, the last one's conditions and offers stay.
    ...rows.reduce((flags, orderItem) => Object.assign(flags, flattenProductAggregatedInfo({ orderItem })), {}),
    hasSeatSelectionSupportedSkus: rows.some((row) => row['@SupportsSeatSelection'] === true),
    ticketTypeToColorCode: Object.fromEntries(colors),
    ...findFromPricingForProduct({ orderItems: rows, productId: productInfo['@Id'] }),
    skuInfo,
  };
};

/** By product, the ticket types that member deals make cheaper. */
const insiderSkus = (rows: readonly OrderItem[]): Record<Id, Id[]> => {
  const skusByProduct: Record<Id, Id[]> = {};
  for (const { '@ProductId': productId = '', '@SkuId': skuId, Promotions } of rows) {
    for (const { Type } of Promotions?.Promotion ?? []) {
      if (Type === 'INSIDER' && skuId !== undefined) (skusByProduct[productId] ??= []).push(skuId);
    }
  }
  return skusByProduct;
};
