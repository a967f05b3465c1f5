import { PRODUCT_TYPE } from '@/core/config/productTypes';
import type { OrbelDate } from '@/core/dates';
import type { SearchResultItem } from '@/shop/search/requestSearchResults/search.types';
import { getProductLocations } from '../product/productPlaces';

/** What an impression tells of a search result. */
export const createProductData = ({
  product,
  searchStartDate,
  searchEndDate,
  categoriesGroupCode,
}: {
  product: SearchResultItem;
  searchStartDate?: OrbelDate;
  searchEndDate?: OrbelDate;
  categoriesGroupCode?: string;
}) => ({
  productArea: product.Content?.LocatedWithin,
  productBrand: product.ProviderName,
  productCategories: product.ProductCategoriesByGroupCode?.[categoriesGroupCode ?? ''],
  productCity: product.City,
  productId: product.ProductId,
  productIsSellable: product.Sellable,
  productLocation: getProductLocations(product),
  productName: product.ProductName,
  productPrice: product.ProductTypeCode === PRODUCT_TYPE.HOTEL ? product.avgPrice : product.ProductPriceFull,
  productPromo: product.PromotionId,
  productRating: product.Content?.CustomerRecommendationPercentage,
  productStar: product.Rating,
  productState: product.State,
  productZip: product.PostalCode,
  productTypeCode: product.ProductTypeCode,
  searchStartDate,
  searchEndDate,
  productType: product.ProductTypeCode,
});

/** Web pages mark their controls with these. In the app, where scripts of experiments may call them, they do nothing. */
export const NodeCreator = (): void => undefined;
export const trackChange = (): void => undefined;
