import type { SeatRecord } from '@/api/types/seats';
import type { Id } from '@/api/types/values';
import { createPropsSelector, createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { getProductInfo } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { skuQuantitiesSelector } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { getSeatBlock } from '@/shop/tickets/skuSeating/seatChoice.selectors';
import { getSeats } from '@/shop/tickets/skuSeating/seatingState.selectors';

/** The seats of each ticket type, which stand in the order of their ids. */
export const seatsGroupedBySkuId = createSelector([getSeats], (seats) => {
  const groups = new Map<number, SeatRecord[]>();
  for (const seat of Object.values(seats)) {
    const skuId = Number(seat.skuId);
    const group = groups.get(skuId);
    if (group) group.push(seat);
    else groups.set(skuId, [seat]);
  }
  return [...groups].sort(([a], [b]) => a - b).map(([skuId, grouped]) => ({ skuId, seats: grouped }));
});

interface OfSku {
  skuId?: Id;
}

const isSameId = (a?: Id | null, b?: Id | null): boolean => Boolean(a) && String(a) === String(b);

const isSkuChosen = (state: AppState, { skuId }: OfSku): boolean =>
  skuQuantitiesSelector(state).some(({ raw }) => isSameId(raw['@SkuId'], skuId));

/** How a ticket type looks beside the map. */
export const getSkuContainerState = createPropsSelector(
  [
    (state: AppState, { skuId }: OfSku) => isSameId(state.browse.skuSeating.ui.hoveredSkuId, skuId),
    isSkuChosen,
    (state: AppState, { skuId = '' }: OfSku) => getProductInfo(state).skuInfo?.[skuId]?.ColorCode ?? '',
  ],
  (highlighted, selected, sectionCode) => ({ highlighted, selected, sectionCode }),
);

interface OfSeat {
  apiSeat: SeatRecord;
}

/** How a seat looks on the map. */
export const getSeatState = createPropsSelector(
  [
    (state: AppState, { apiSeat }: OfSeat) => getSeatBlock(state).includes(apiSeat),
    (state: AppState, { apiSeat }: OfSeat) =>
      Boolean(apiSeat.available || apiSeat.assignedTicketType) && isSkuChosen(state, apiSeat),
  ],
  (highlighted, selectable) => ({ highlighted, selectable }),
);
