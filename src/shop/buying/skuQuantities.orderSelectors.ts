import type { SkuQuantity } from '@/api/types/orders';
import type { AppState } from '@/core/store/state';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { skuQuantitiesSelector } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { ticketTypeWithAssignedSeatsByEquivalencyKey } from '@/shop/tickets/skuSeating/seatingState.selectors';

/**
 * The chosen tickets as the cart takes them, without seats that it holds already. An item id stands for a ticket type in
 * its quantity and, once there are seats, for those seats.
 */
export const skuQuantitiesForCreateOrderSelector = (
  state: AppState,
  { filterItemsAlreadyInCart = true }: { filterItemsAlreadyInCart?: boolean } = {},
): SkuQuantity[] => {
  const seatedItems = filterItemsAlreadyInCart
    ? cartItemsSelector(state).filter((item) => item['@SupportsAssignedSeats'])
    : [];
  const held = new Set(seatedItems.map((item) => item['@ItemId']));
  return skuQuantitiesSelector(state)
    .map(({ EquivalencyKey: key, ItemId, raw }) => ({
      sku: {
        '@ItemId': ticketTypeWithAssignedSeatsByEquivalencyKey(state, { key })?.itemId || ItemId,
        '@xsi.type': raw['@xsi.type'],
      },
    }))
    .filter(({ sku }) => !held.has(sku['@ItemId']));
};
