import type { SeatRecord, TicketTypeRecord } from '@/api/types/seats';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { getSelectedSkus, skuQuantityMapSelector } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { ticketTypeByEquivalencyKey } from './seatingState.selectors';
import { filteredSeatsGroupedByTicketType, type SeatsByTicketType } from './seatOrder.selectors';
import { politeSeatSlices } from './skuSeating.seatBlocks';

/*
 * The seats that the shopper is offered around the one that was touched last.
 */

// What was touched last

export const hoveredSeatSelector = (state: AppState): SeatRecord =>
  state.browse.skuSeating.ui.hoveredSeat ?? EMPTY_RECORD;

export const getHoveredSeatTicketTypes = (state: AppState): readonly string[] =>
  hoveredSeatSelector(state).ticketTypes ?? EMPTY_LIST;

/** The chosen ticket type as which the seat is sold; none when it could be several. */
export const getSingleTicketTypeKeyOfHoveredSeat = createSelector(
  [getHoveredSeatTicketTypes, getSelectedSkus],
  (ticketTypes, chosen) => {
    const [first, ...others] = ticketTypes.filter((key) => chosen.includes(key));
    return others.length === 0 ? first : undefined;
  },
);

export const getHoveredTicketInfo = (state: AppState): TicketTypeRecord =>
  ticketTypeByEquivalencyKey(state, { key: getSingleTicketTypeKeyOfHoveredSeat(state) });

// The seats around it

type Block = readonly SeatRecord[];

interface Choice {
  /** The ticket type as which the seats are sold. */
  ticketType: (state: AppState) => string | undefined;
  quantity: (state: AppState) => number | undefined;
  seats: (state: AppState) => SeatsByTicketType;
  /** The choices for a number of tickets. The last one that contains the seat is taken. */
  slicesOf: typeof politeSeatSlices;
}

/** Selects the seats that are offered when one is touched; none when it can't be had with others. */
export const blockAroundHoveredSeat = ({ ticketType, quantity, seats, slicesOf }: Choice) => {
  const getSlices = createSelector(
    [(state: AppState) => seats(state)[ticketType(state) ?? ''], quantity],
    (list, count): readonly Block[] => (count ? slicesOf(list, count) : EMPTY_LIST),
  );
  return createSelector(
    [getSlices, (state: AppState) => hoveredSeatSelector(state).seatId],
    (slices, hovered): Block =>
      slices.findLast((slice) => slice.some(({ seatId }) => seatId === hovered)) ?? EMPTY_LIST,
  );
};

export const quantityOfHoveredSeat = (state: AppState) =>
  skuQuantityMapSelector(state)[getSingleTicketTypeKeyOfHoveredSeat(state) ?? ''];

export const getSeatBlock = blockAroundHoveredSeat({
  ticketType: getSingleTicketTypeKeyOfHoveredSeat,
  quantity: quantityOfHoveredSeat,
  seats: filteredSeatsGroupedByTicketType,
  slicesOf: politeSeatSlices,
});
