import type { OrderItem } from '@/api/types/orderItems';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { cartItemsExcludingSupplementaryTypes } from './cart.selectors';
import { cartItemProductName } from './cartItemName.selectors';
import { hasInstantDelivery, productTypeForCartItem, quantityForCartItem } from './lines/cartItem.selectors';

/*
 * What the cart begins with, after which checkout takes its looks and words.
 */

export const firstCartItemSelector = (state: AppState): OrderItem =>
  cartItemsExcludingSupplementaryTypes(state)[0] ?? EMPTY_RECORD;

export const firstItemType = (state: AppState) => firstCartItemSelector(state)['@xsi.type'];

export const firstCartItemProductType = (state: AppState) => productTypeForCartItem(firstCartItemSelector(state));

export const firstCartItemProductId = (state: AppState) => firstCartItemSelector(state)['@ProductId'];

export const firstCartItemQuantity = (state: AppState) => quantityForCartItem(firstCartItemSelector(state));

export const firstCartItemStartDateTime = (state: AppState) => firstCartItemSelector(state).StartDate;

export const firstCartItemEndDateTime = (state: AppState) => firstCartItemSelector(state).EndDate;

export const firstCartItemProductName = (
  state: AppState,
  nameOf = cartItemProductName,
  itemIn = firstCartItemSelector,
): string | undefined => nameOf(state, { cartItem: itemIn(state) });

// How the tickets come

/** The first line is the message, the second its detail. */
export const PRINT_AT_HOME_MESSAGING: readonly string[] = [
  'Your tickets will be delivered to you via email.',
  'Simply scan the tickets on your device upon entry or print the tickets prior to arrival.',
];

export const COMFORT_MESSAGES: readonly string[] = [
  'Seats are always guaranteed to be together',
  'Tickets will be available at the box office',
];

export const isCartItemPrintAtHome = (state: AppState): boolean =>
  hasInstantDelivery({ cartItem: firstCartItemSelector(state) });

export const billingMessagesForFirstCartItem = (state: AppState): readonly string[] => {
  if (isCartItemPrintAtHome(state)) return PRINT_AT_HOME_MESSAGING;
  return firstCartItemProductType(state) === PRODUCT_TYPE.SHOW ? COMFORT_MESSAGES : EMPTY_LIST;
};
