import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import type { OrderItem } from '@/api/types/orderItems';
import type { SkuQuantity } from '@/api/types/orders';
import { skuForm } from '@/core/forms/forms.selectors';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { getQuantityComponents } from '@/core/uiSlices/quantitySelect.selectors';
import { EMPTY_RECORD } from '@/core/util/empty';
import { formatNumber } from '@/core/util/number.formatter';
import { getSelectedDateTime, getSkus, startsAt } from './loadedSkus.selectors';

/*
 * What the shopper has chosen on the SKU screen, before the service knows of it.
 */

/** By equivalency key. The form counts as soon as it holds anything, else the quantity pickers do. */
const chosenQuantities = (state: AppState): Readonly<Record<string, unknown>> => {
  const { values } = skuForm(state);
  return Object.keys(values).length > 0 ? values : (getQuantityComponents(state) ?? EMPTY_RECORD);
};

const quantityOf = (sku: OrderItem, quantities: Readonly<Record<string, unknown>>): number =>
  Number(quantities[equivalencyKey(sku) ?? '']) || 0;

const chosenAmong = (
  skus: readonly OrderItem[],
  quantities: Readonly<Record<string, unknown>>,
): readonly Required<SkuQuantity>[] =>
  skus.map((sku) => ({ sku, qty: quantityOf(sku, quantities) })).filter(({ qty }) => qty > 0);

export const selectedSkuQuantitiesSelector = createSelector([getSkus, chosenQuantities], chosenAmong);

/** What the shopper has chosen of other ticket types than those at hand. */
export const selectedQuantitiesOf = (state: AppState, skus: readonly OrderItem[]) =>
  chosenAmong(skus, chosenQuantities(state));

export const unselectedSkusSelector = createSelector([getSkus, chosenQuantities], (skus, quantities) =>
  skus.filter((sku) => quantityOf(sku, quantities) === 0),
);

/** For which ticket types the seat map asks when nothing else is said: those that are left at the chosen time. */
export const getUnselectedAvailableAndHasAssignedSupportSkus = createSelector(
  [unselectedSkusSelector, getSelectedDateTime],
  (skus, selectedDateTime) => {
    const isWanted = selectedDateTime ? startsAt(selectedDateTime) : () => true;
    return skus
      .filter((sku) => sku['@SupportsAssignedSeats'] && sku['@IsAvailable'] && isWanted(sku))
      .map((sku) => ({ ItemId: sku['@ItemId'], EquivalencyKey: sku['@EquivalencyKey'] }));
  },
);

/** The price in whole dollars. */
export const selectedSkuTotalsSelector = createSelector([selectedSkuQuantitiesSelector], (chosen) => ({
  price: chosen.reduce((sum, { sku, qty }) => sum + qty * Math.round(sku.Price ?? 0), 0),
  qty: chosen.reduce((sum, { qty }) => sum + qty, 0),
}));

/** What the chosen tickets cost, as a text, and how many they are. */
export const selectedSkuTotalPriceQtySelector = createSelector([selectedSkuTotalsSelector], ({ price, qty }) => ({
  price: formatNumber(price, 0),
  qty,
}));

export const hasSelectedSkuQuantitiesSelector = (state: AppState): boolean =>
  selectedSkuQuantitiesSelector(state).length > 0;

/** Children don't travel alone. */
export const hasOnlyChildSkuQuantitiesSelector = createSelector(
  [selectedSkuQuantitiesSelector],
  (chosen) => chosen.length > 0 && chosen.every(({ sku }) => sku['@IsChildRate']),
);

export const userSelectedAssignedSeatItemsSelector = createSelector([selectedSkuQuantitiesSelector], (chosen) =>
  chosen.filter(({ sku }) => sku['@SupportsAssignedSeats']),
);

export const hasUserSelectedAssignedSeatItemsSelector = (state: AppState): boolean =>
  userSelectedAssignedSeatItemsSelector(state).length > 0;
