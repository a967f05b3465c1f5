import { isAirHotelItem } from '@/api/records/orderItem.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import type { AppState } from '@/core/store/state';
import { cartItemsSelector } from './cart.selectors';
import { isTripInsuranceItem, productTypeForCartItem } from './cartItem.selectors';

/** The place of the item whose travelers are insured: the package or else the first event. Below zero without either. */
export const insuredItemIndex = (items: readonly OrderItem[]): number => {
  const packageIndex = items.findIndex(isAirHotelItem);
  if (packageIndex >= 0) return packageIndex;
  return items.findIndex((item) => !isTripInsuranceItem(item) && productTypeForCartItem(item) !== PRODUCT_TYPE.HOTEL);
};

export const insuranceCopyNamesFromItemIndexSelector = (state: AppState): number =>
  insuredItemIndex(cartItemsSelector(state));
