import { makeClientInfoNode, type Visit } from '../requestNodes';
import { urls } from '../service.urls';
import type { CatalogResponse } from '../transforms/search/catalog';
import type { RecentProduct, RecentProducts } from '../types/products';
import type { Id } from '../types/values';
import { cache } from './cache';
import { postForRecord } from './core';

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
    const response = await postForRecord<CatalogResponse>(urls().CATALOG, 'CatalogResponse', {
      CatalogRequest: {
        ...makeClientInfoNode(visit),
        ProductsCriteria: products.map(({ productId }) => ({ ProductCriteria: { '@ProductId': productId } })),
        ResultsDirectives: { IncludeInfo: { IncludeProductInfo: { ProductInfo: recentProductInfo } } },
      },
    });
    return { productsData: _transformRecentProductsResult(response) };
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
