import type { WithErrors } from '../../types/errors';
import type { Content, Product, RefInfo } from '../../types/products';
import type { ProductInfo, SkuInfo } from '../../types/productSummaries';
import type { Id } from '../../types/values';
import { getCategoryMap } from './categories';
import { flattenAndMapProductInfo } from './products';

export type CatalogResponse = WithErrors & {
  ProductTypes?: { ProductType?: { '@Code'?: string; Products?: { Product?: Product[] } }[] };
  RefInfo?: RefInfo;
};

export interface CatalogBody {
  CatalogResponse?: CatalogResponse;
  /** When the service sent the response, by its own clock. */
  ServerTime?: string;
}

export const firstProductOf = ({ CatalogResponse }: CatalogBody): Product =>
  CatalogResponse?.ProductTypes?.ProductType?.[0]?.Products?.Product?.[0] ?? {};

export const getCatalogProductSkus = ({ Skus }: Product): Record<Id, SkuInfo> =>
  Object.fromEntries(
    (Skus?.Sku ?? []).map(({ '@Id': id, Content: { Description, Images, Name } = {} }) => [
      id,
      { Description, Images, Name },
    ]),
  );

const PRICE_RANGE = /^\$\d+\sto\s\$\d+$/;

/** A product that is not sold here, such as a restaurant, with what a meal costs and whether to reserve. */
export const transformCatalogProduct = (body: CatalogBody): ProductInfo => {
  const product = firstProductOf(body);
  const summary = flattenAndMapProductInfo({
    productInfo: product,
    categoryMap: getCategoryMap(body.CatalogResponse?.RefInfo ?? {}),
  });
  const reservations = summary.ProductCategoriesByGroupCode?.RESERVATIONS ?? [];
  return {
    ...summary,
    ...(!PRICE_RANGE.test(summary.PriceRange ?? '') && pricesFromCategories(product.Content)),
    ReservationRecommendation: reservations.includes('Reservations suggested')
      ? 'Suggested'
      : reservations.includes('Reservations accepted')
        ? 'Optional'
        : 'Not Applicable',
    ProductOrderCount: 0,
    PromotionId: '',
    ServerTime: body.ServerTime,
  };
};

/** Some ranges are nothing but "$$": that detail goes, and the categories may know more. */
const pricesFromCategories = ({ Details, Categories }: Content = {}): Pick<
  ProductInfo,
  'PriceRange' | 'AverageCost'
> => {
  const index = Details?.Detail?.findIndex(({ Name }) => Name === 'Price Range') ?? -1;
  if (index >= 0) Details?.Detail?.splice(index, 1);
  const describe = (code: string) =>
    Categories?.Category?.find((category) => category['@Code'] === code)?.ShortDescription ?? '';
  // The service spells them so.
  const range = `${describe('ENREES_FROM')} to ${describe('ENREES_TO')}`;
  if (PRICE_RANGE.test(range)) return { PriceRange: range };
  const average = describe('AVG_COST');
  return { PriceRange: '', ...(/^\$\d+$/.test(average) && { AverageCost: average }) };
};
