import { ProductInfo as ProductInfoFlags } from '@/api/api.constants';
import { getProductReviews } from '@/api/bazaarvoicereviewsAPI';
import { type CatalogQuery, getCatalogData, getReviewStatistics } from '@/api/dromethApi';
import type { CatalogResponse } from '@/api/transforms/search/catalog';
import type { ProductInfo } from '@/api/types/productSummaries';
import type { Id, OneOrMany } from '@/api/types/values';

/*
 * What the catalogue and the reviews tell of products. Scripts of experiments get this module as it is.
 */

export { getProductReviews, getReviewStatistics };

/** The service's response or, when the query asks for it, one flat product. */
export type CatalogRecord = CatalogResponse & ProductInfo;

const { Flags } = ProductInfoFlags;

export const getProductByProductIdOrUrl = ({
  productInfoFlags = Flags.ShortDescription | Flags.URL,
  ...query
}: CatalogQuery = {}): Promise<CatalogRecord | undefined> => getCatalogData({ ...query, productInfoFlags });

/** Nothing but the products' categories. */
export const getAllProductCatalogDataByProductId = ({
  productId,
  productIds,
}: { productId?: OneOrMany<Id>; productIds?: Id[] } = {}): Promise<CatalogRecord | undefined> =>
  getCatalogData({
    productId: productId ?? productIds,
    productInfoFlags: 0,
    skuInfoFlags: 0,
    includeCategoryGroupInfo: true,
    includeCategoryInfo: true,
  });

/** All products of a type. */
export const getProductCatalogData = ({
  method = 'GET',
  productType,
  includeCategoryInfo = true,
  includeCategoryGroupInfo = true,
}: CatalogQuery = {}): Promise<CatalogRecord | undefined> =>
  getCatalogData({ method, productType, includeCategoryInfo, includeCategoryGroupInfo });
