import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type { SkuQuantitiesState, SkuQuantityRecord } from './skuQuantities.reducer';

// Records

export const skuQuantitiesSkusSelector = (state: AppState): SkuQuantitiesState['skus'] =>
  state.browse.skuQuantities.skus ?? EMPTY_RECORD;

interface OfTicketType {
  key?: string;
}

export const skuQuantityByEquivalencyKeySelector = (
  state: AppState,
  { key = '' }: OfTicketType,
): SkuQuantityRecord | undefined => skuQuantitiesSkusSelector(state)[key];

export const getTicketTypeQuantityByKey = (state: AppState, props: OfTicketType): number | undefined =>
  skuQuantityByEquivalencyKeySelector(state, props)?.Quantity;

export const getSelectedSkus = createSelector([skuQuantitiesSkusSelector], (skus) => Object.keys(skus));

export const skuQuantitiesSelector = createSelector([skuQuantitiesSkusSelector], (skus) =>
  Object.values(skus).filter(Boolean),
);

export const assignedSeatSkuQuantitiesSelector = createSelector([skuQuantitiesSelector], (records) =>
  records.filter(({ SupportsAssignedSeats }) => SupportsAssignedSeats),
);

export const selectedAssignedSeatSkuKeysSelector = createSelector([assignedSeatSkuQuantitiesSelector], (records) =>
  records.flatMap(({ EquivalencyKey }) => EquivalencyKey ?? []),
);

/** By equivalency key. */
export const skuQuantityMapSelector = createSelector(
  [skuQuantitiesSelector],
  (records): Readonly<Record<string, number | undefined>> =>
    Object.fromEntries(records.map(({ EquivalencyKey, Quantity }) => [String(EquivalencyKey), Quantity])),
);

// A single ticket type

const onlyRecord = (state: AppState): SkuQuantityRecord | undefined => {
  const [first, ...others] = skuQuantitiesSelector(state);
  return others.length === 0 ? first : undefined;
};

/** Not that of the whole quantity. */
export const pricePerItem = (record?: SkuQuantityRecord): number | undefined => record?.raw.Availability?.[0]?.Price;

export const hasOnlyOneSelectedSku = (state: AppState): boolean => onlyRecord(state) !== undefined;
export const getSingleSelectedSkuQuantity = (state: AppState) => onlyRecord(state)?.Quantity;
export const getSingleSelectedSkuEquivalencyKey = (state: AppState) => onlyRecord(state)?.EquivalencyKey;
export const getPricePerItemOfOneSelectedSku = (state: AppState) => pricePerItem(onlyRecord(state));

// Selection on the seat screen

/** By equivalency key. */
export const getSelectedTicketTypes = (state: AppState): readonly string[] =>
  state.browse.skuQuantities.selection.ticketTypes ?? EMPTY_LIST;

export const getSelectedTicketType = (state: AppState): string | undefined => getSelectedTicketTypes(state)[0];

export const getSelectedQuantity = (state: AppState): number => state.browse.skuQuantities.selection.quantity;
