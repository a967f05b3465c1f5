import { updateItemQuantity as requestItemQuantities } from '@/api/dromethApi';
import type { SkuQuantity } from '@/api/types/orders';
import type { OneOrMany } from '@/api/types/values';
import { createAction, NOOP, type StoreApi } from '@/core/actionKit';
import { selectedSkuQuantitiesSelector } from '../productSkus/chosenSkus.selectors';
import { CONSTANTS } from './skuQuantities.constants';
import { skuQuantitiesSkusSelector } from './skuQuantities.selectors';

// Records

/** Takes the named ticket types out; without names, or with none, all of them. */
export const clearSkuQuantities = createAction(
  CONSTANTS.CLEAR_SKU_QUANTITIES,
  (equivalencyKeys?: readonly string[]) => equivalencyKeys,
);

/** The chosen ticket types as the service has them in their quantities. `buying/` makes the request. */
export const skuQuantitiesResponse = createAction(
  CONSTANTS.GET_SKU_QUANTITIES,
  (response: Promise<{ skus: readonly SkuQuantity[] }>, _: readonly SkuQuantity[]) => response,
  (_, chosen) => chosen,
);

export interface ItemQuantity {
  ItemId?: string;
  EquivalencyKey: string;
  Quantity: number;
}

interface ItemQuantities<Item = ItemQuantity> {
  items: readonly Item[];
}

export const updateItemQuantity = createAction(
  CONSTANTS.UPDATE_ITEM_QUANTITY,
  (query: ItemQuantities) => requestItemQuantities(query),
  (query) => query,
);

/** Pickers and scripts can hold a count as text. */
export type TypedItemQuantity = Omit<ItemQuantity, 'Quantity'> & { Quantity: number | string };

/** Sets the quantities of ticket types at the service. What is set to 0 is only taken out here. */
export const updateItemQuantityAction =
  ({ items }: ItemQuantities<TypedItemQuantity>) =>
  async ({ dispatch }: StoreApi) => {
    const counted = items.map((item) => ({ ...item, Quantity: parseInt(String(item.Quantity), 10) }));
    const cleared = counted.filter(({ Quantity }) => Quantity === 0);
    const updated = counted.filter(({ Quantity }) => Quantity > 0);
    if (cleared.length > 0) dispatch(clearSkuQuantities(cleared.map(({ EquivalencyKey }) => EquivalencyKey)));
    if (updated.length > 0) await dispatch(updateItemQuantity({ items: updated }));
    return NOOP;
  };

/** Sets the quantities of the ticket types that are chosen on the SKU screen, as far as they are not held in them. */
export const updateSelectedItemQuantitiesAction =
  () =>
  ({ getState }: StoreApi) => {
    const held = skuQuantitiesSkusSelector(getState());
    const items = selectedSkuQuantitiesSelector(getState()).flatMap(({ sku, qty }) => {
      const key = sku['@EquivalencyKey'] ?? '';
      return held[key]?.Quantity === qty ? [] : { ItemId: sku['@ItemId'], EquivalencyKey: key, Quantity: qty };
    });
    return updateItemQuantityAction({ items });
  };

// Selection on the seat screen

export const selectQuantity = createAction(CONSTANTS.SELECT_QUANTITY, (payload: { quantity: number }) => payload);

/** By equivalency key. */
export const selectTicketType = createAction(
  CONSTANTS.SELECT_TICKET_TYPE,
  (payload: { ticketType?: OneOrMany<string> }) => payload,
);

export const resetSelectionQtyAndTicketTypes = createAction(CONSTANTS.RESET_SELECTION);
