import { IMAGE_TAGS } from '@/api/records/product.constants';
import { getConfig } from '@/core/config/app.config';
import type { ProductType } from '@/core/config/productTypes';
import { EMPTY_LIST } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { primaryImageForProductBySize, primaryImageForProductByTag } from '@/shop/catalog/catalogData/pictures';
import { lowestQuantityInAggregateForItem } from '@/shop/product/lowestQuantityInAggregateForItem';
import type { SearchResultItem } from '@/shop/search/requestSearchResults/search.types';
import { removeHTMLEntities } from '@/ui/htmlText';

interface Place {
  /** That of the screen. */
  productType: ProductType;
  /** Counts from 0. */
  listingNumber: number;
  unavailable: boolean;
  merchListName?: string;
}

/** What a card shows of a search result, and what the page of the product is opened with. */
export const cardRecordOf = (
  item: SearchResultItem,
  { productType, listingNumber, unavailable, merchListName }: Place,
) => ({
  listingNumber,
  ...productRecordOf(item),
  unavailable,
  lowestCapacity: lowestQuantityInAggregateForItem(item, getConfig([productType, 'lowestCapacity'])?.limit),
  merchListName,
});

export type CardRecord = ReturnType<typeof cardRecordOf>;

/** The part that another day, sort or filter leaves as it is. */
const productRecordOf = memoizeEach((item: SearchResultItem) => ({
  name: removeHTMLEntities(item.ProductName),
  image: imageOf(item),
  categories: item.ProductCategories,
  propertyName: item.PropertyName,
  price: item.ProductPrice,
  avgPrice: item.avgPrice,
  highPrice: item.highPrice,
  previousPrice: item.ProductBasePrice,
  rating: item.CustomerRating,
  totalReviews: item.TotalReviews,
  hasPromotions: item.hasPromotions,
  purchaseCutoff: item.PurchaseCutoff,
  promotions: (item.hasPromotions && item.Promotions?.Promotion) || EMPTY_LIST,
  productId: item.ProductId,
  city: item.City,
  productState: item.State,
  postalCode: item.PostalCode,
  sellable: item.Sellable,
  providerName: item.ProviderName,
  recommendationPercentage: item.Content?.CustomerRecommendationPercentage,
  priceFull: item.ProductPriceFull,
  area: item.Content?.LocatedWithin,
  productTypeCode: item.ProductTypeCode,
  productType: item.ProductTypeCode,
  locations: item.Locations,
  transportationType: item.TransportationType,
  location: item.LocatedWithin,
  tourLength: item.TourLength,
  airTime: item.AirTime,
  lastPurchase: item.LastPurchase,
  vehicleCondition: item.SecondaryReviews?.TourVehicleQuality,
  timelinessCondition: item.SecondaryReviews?.TimelinessOfPickup,
  guideQuality: item.SecondaryReviews?.GuideQuality,
  highestSoldPercent: item.highestSoldPercent,
  isInHighDemand: item.isInHighDemand,
  lowestSoldPercent: item.lowestSoldPercent,
  soldPercent: item.soldPercent,
  anySoldOut: item.Capacity?.AnySoldOut ?? false,
}));

export const imageOf = (item: Pick<SearchResultItem, 'Content'>): string =>
  primaryImageForProductBySize(item).path || primaryImageForProductByTag(item, IMAGE_TAGS.SEARCH).path;
