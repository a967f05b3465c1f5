import type { WithErrors } from '../../types/errors';
import type { ProductOrderCount, RefInfo, SkuOrderCount } from '../../types/products';
import type { Id } from '../../types/values';

export type OrderCounts = ReadonlyMap<Id | undefined, number | undefined>;

export const orderCountsOf = ({ ProductMetrics }: RefInfo): OrderCounts => {
  const counts = ProductMetrics?.ProductMetricsDetail?.ProductOrderCount ?? [];
  return new Map(counts.map(({ ProductId, OrderCount }) => [ProductId, OrderCount]));
};

export type SiteMetricsResponse = WithErrors & {
  ProductMetrics?: { ProductOrderCount?: ProductOrderCount[]; SkuOrderCount?: SkuOrderCount[] };
};

export const transformProductOrder = <Query>(
  query: Query,
  { SiteMetricsResponse }: { SiteMetricsResponse?: SiteMetricsResponse },
): { productOrder: ProductOrderCount[]; skuOrder?: SkuOrderCount[]; query: Query } => {
  const { ProductOrderCount: products, SkuOrderCount: skus } = SiteMetricsResponse?.ProductMetrics ?? {};
  return {
    productOrder: Array.isArray(products) ? products : [],
    ...(Array.isArray(skus) && skus.length > 0 && { skuOrder: skus }),
    query,
  };
};
