import { PROMOTION_TYPE, RATE_CHARACTERISTICS } from '@/api/records/product.constants';
import type { OrderItem } from '@/api/types/orderItems';
import type { Id } from '@/api/types/values';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { orbelDateFromServerString } from '@/core/dates';
import type { AppState } from '@/core/store/state';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { itemHasOpaqueRateCharacteristic, itemHasRateCharacteristic } from '@/shop/cart/lines/cartItem.selectors';
import { catalogProductsSelector } from '@/shop/catalog/catalogData/catalogData.accessors';
import { nonRefundableRateName, promotionExtra } from '@/shop/checkout/promotion.selectors';
import { encodeProductName } from '@/shop/search/requestSearchResults/search.text';

/*
 * What the cart tells of a product, and its page of it.
 */

interface ProductProps {
  productId?: Id;
}

export const cartItemsForProductId = (
  state: AppState,
  { productId }: ProductProps,
  itemsIn: (state: AppState) => readonly OrderItem[] = cartItemsSelector,
): OrderItem[] => itemsIn(state).filter((item) => String(item['@ProductId']) === String(productId));

export const itemLastPurchase = (state: AppState, props: ProductProps) =>
  cartItemsForProductId(state, props)[0]?.LastPurchase;

export const itemHasBestRateCharacteristic = (item?: OrderItem): boolean =>
  itemHasRateCharacteristic(item, RATE_CHARACTERISTICS.BEST_RATE);

export const cartItemIsBestPriceGuarantee = (state: AppState, props: ProductProps): boolean =>
  cartItemsForProductId(state, props).some(itemHasBestRateCharacteristic);

export const hasOpaque = (state: AppState, props: ProductProps): boolean =>
  cartItemsForProductId(state, props).some(itemHasOpaqueRateCharacteristic);

export const areAllRestaurants = (items: readonly OrderItem[]): boolean =>
  items.every((item) => item['@ProductTypeCode'] === PRODUCT_TYPE.RESTAURANT);

export const containsOnlyRestaurants = (state: AppState): boolean => areAllRestaurants(cartItemsSelector(state));

/** When the cart begins with a hotel: what the catalogue says of it. */
export const getFirstHotelOrderItemDetail = (state: AppState) => {
  const [first] = cartItemsSelector(state);
  if (first?.['@ProductTypeCode'] !== PRODUCT_TYPE.HOTEL) return undefined;
  return catalogProductsSelector(state)[first['@ProductId'] ?? '']?.Content?.Details?.Detail;
};

/** For the way back to the tickets of an item. */
export const skuSelectionRouteParams = (item: OrderItem, start = orbelDateFromServerString(item.StartDate)) => ({
  productID: item['@ProductId'],
  productName: encodeProductName(item['@ProductName']),
  dateTime: start.toUrl(true),
  startOrbelDate: start,
});

/** What a promotion says beside a price; nothing when that is no more than its name. */
export const getDealText = (text: string, type?: string, process = true): string | undefined => {
  if (!process) return text;
  const rateName = nonRefundableRateName(text, type);
  if (rateName) return rateName;
  const extra = promotionExtra(text) || text;
  if (type === PROMOTION_TYPE.BONUS) return extra;
  if (type !== PROMOTION_TYPE.SALE && type !== PROMOTION_TYPE.DISCOUNT) return text;
  return extra === text ? undefined : extra;
};
