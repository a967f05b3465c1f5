import { orbelDateFromServerString } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { add } from '@/core/util/money';
import {
  assignedSeatSkuQuantitiesSelector,
  getSelectedSkus,
  pricePerItem,
  skuQuantitiesSelector,
} from '@/shop/tickets/skuQuantities/skuQuantities.selectors';

/*
 * The tickets that the shopper wants, in their quantities.
 */

export const areThereSelectedSkus = (state: AppState): boolean => getSelectedSkus(state).length > 0;

export const generalAdmissionSkuQuantitiesSelector = createSelector([skuQuantitiesSelector], (records) =>
  records.filter(({ SupportsAssignedSeats }) => !SupportsAssignedSeats),
);

export const totalQuantityAndPriceSelector = createSelector([skuQuantitiesSelector], (records) => ({
  qty: records.reduce((sum, { Quantity = 0 }) => sum + Quantity, 0),
  price: add(...records.map(({ raw }) => raw.Price)),
}));

export const singleTicketPriceSelector = (state: AppState): number =>
  pricePerItem(assignedSeatSkuQuantitiesSelector(state)[0]) ?? 0;

export const ticketDeliveryMethodSelector = (state: AppState): string =>
  assignedSeatSkuQuantitiesSelector(state)[0]?.raw.FulfillmentOptions?.[0] === 'PRINT_AT_HOME'
    ? 'Tickets will be emailed to you.'
    : 'Tickets will be available at the box office.';

export const skuDate = createSelector(
  [(state: AppState) => skuQuantitiesSelector(state)[0]?.raw.StartDate],
  (startDate) => (startDate ? orbelDateFromServerString(startDate) : undefined),
);
