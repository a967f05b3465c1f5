import type { OrderItem } from '@/api/types/orderItems';
import type { Id } from '@/api/types/values';
import { PRODUCT_TYPE, type ProductType } from '@/core/config/productTypes';
import type { AppState } from '@/core/store/state';
import { removeHTMLFromString, uppercaseFirst } from '@/core/util/text';
import { locationById, productRatingById, propertyNameById } from '@/shop/catalog/catalogData/catalogData.selectors';
import { cartItemByItemIdSelector } from './cart.selectors';
import {
  isHotelItem,
  isTripInsuranceItem,
  itemHasOpaqueRateCharacteristic,
  productTypeForCartItem,
} from './lines/cartItem.selectors';

/*
 * What an item is called, in plain words: the service writes names as HTML. Some hotels are sold without their names,
 * which are told after the booking.
 */

interface CartItemProps {
  cartItemId?: string;
  /** Taken in place of the one with the id. */
  cartItem?: OrderItem;
}

/** "4 Star Secret The Boulevard Hotel" */
export const cartItemProductName = (
  state: AppState,
  { cartItemId, cartItem = cartItemByItemIdSelector(state)(cartItemId) }: CartItemProps,
  typeOf = productTypeForCartItem,
  isOpaque = itemHasOpaqueRateCharacteristic,
  locationOf = cartItemLocation,
  ratingOf = productRatingById,
): string | undefined => {
  if (!cartItem) return '';
  if (isTripInsuranceItem(cartItem)) return 'Event Protection';
  const { '@ProductId': productId, '@ProductName': name } = cartItem;
  if (!isOpaque(cartItem)) return name && removeHTMLFromString(name);
  const productType = typeOf(cartItem);
  const rating = ratingOf(state, { productId });
  // The catalogue may not have come yet.
  const words = [rating && `${rating} Star`, 'Secret', locationOf(state, { productId, productType })];
  return [...words, uppercaseFirst(productType)].filter(Boolean).join(' ');
};

/** The part of the city in which a hotel lies; the house in which anything else takes place. */
export const cartItemLocation = (
  state: AppState,
  {
    cartItem,
    productId = cartItem?.['@ProductId'],
    productType = productTypeForCartItem(cartItem),
  }: { cartItem?: OrderItem; productId?: Id; productType?: ProductType },
  hotelLocationOf = locationById,
  propertyNameOf = propertyNameById,
): string | undefined =>
  productType === PRODUCT_TYPE.HOTEL ? hotelLocationOf(state, { productId }) : propertyNameOf(state, { productId });

export const cartItemSkuName = (item: OrderItem): string | undefined => {
  const { '@SkuName': name } = item;
  const isSecret = isHotelItem(item) && itemHasOpaqueRateCharacteristic(item);
  return isSecret ? obscureName(name) : name && removeHTMLFromString(name);
};

/** In the order in which they count: a suite with a king bed is a suite. */
const roomKinds = [
  ['suite', 'Suite'],
  ['king', 'King'],
  ['two queens', 'Two Queens'],
  ['double', 'Two Doubles'],
] as const;

/** The name of a room can give its hotel away, so only its kind is told. */
export const obscureName = (roomName = ''): string => {
  const [, kind = 'Room'] = roomKinds.find(([word]) => roomName.toLowerCase().includes(word)) ?? [];
  return `Secret Hotel ${kind}`;
};
