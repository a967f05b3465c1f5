import type { OrderItem } from '@/api/types/orderItems';
import type { TicketTypeRecord } from '@/api/types/seats';
import type { Id } from '@/api/types/values';
import { type OrbelDate, orbelDateFromServerString } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import {
  getAllSkusAvailability,
  getSkuByEquivalencyKey,
  priceSortedAssignedSeatingSkus,
} from '@/shop/tickets/productSkus/availableSkus.selectors';
import { skuSectionNameByTicketType } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import {
  getPricePerItemOfOneSelectedSku,
  getSelectedTicketType,
  hasOnlyOneSelectedSku,
} from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import {
  bestFitTicketTypeOfSeatFactory,
  getBestFits,
  getBestFitTicketColorMap,
  getHoveredSeatQuantityBasedTicketType,
  getSeatBlockWithBestFit,
} from '@/shop/tickets/skuSeating/bestFit.selectors';
import { getSeatById, getSeats, type OfSeat } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { idsOf } from '@/shop/tickets/skuSeating/skuSeating.seatBlocks';
import { isSeatInSelectedTicketTypeFactory } from './seatMap.selectors';

/*
 * Seats of a map by the ticket type as which they are sold for the chosen number of tickets.
 */

/** By seat id. @public */
export const constructSeatToBestFitTicketTypeMap = createSelector(
  [getSeats, getBestFits],
  (seats, bestFitOf): Readonly<Record<string, string | undefined>> =>
    Object.fromEntries(Object.entries(seats).map(([id, { ticketTypes = EMPTY_LIST }]) => [id, bestFitOf(ticketTypes)])),
);

// The seat that is touched

const getHoveredSku = (state: AppState): OrderItem =>
  getSkuByEquivalencyKey(state, { equivalencyKey: getHoveredSeatQuantityBasedTicketType(state) }) ?? EMPTY_RECORD;

/** @public */
export const getHoveredSeatSkuName = (state: AppState) => getHoveredSku(state)['@SkuName'];
/** @public */
export const getHoveredSeatSkuPrice = (state: AppState) => getHoveredSku(state).Price;
/** @public */
export const getHoveredPricePerSeat = (state: AppState) => getHoveredSku(state).Availability?.[0]?.Price;

export const getSeatBlockIdsWithBestFit = createSelector([getSeatBlockWithBestFit], idsOf);

/** @public */
export const isSeatHighlightedWithBestFitFactroy =
  () =>
  (state: AppState, { seatId = '' }: OfSeat) =>
    getSeatBlockIdsWithBestFit(state).includes(seatId);

// Which seats take a tap

const isInSelectedTicketType = isSeatInSelectedTicketTypeFactory();
const bestFitOfSeat = bestFitTicketTypeOfSeatFactory();

/** @public */
export const isSeatSelectableFactory =
  () =>
  (state: AppState, props: OfSeat): boolean => {
    const { locked, available } = getSeatById(state, props);
    if (locked) return true;
    if (!hasOnlyOneSelectedSku(state)) return isInSelectedTicketType(state, props);
    const bestFit = bestFitOfSeat(state, props);
    return Boolean(available && bestFit) && (getSelectedTicketType(state) ?? bestFit) === bestFit;
  };

/** @public */
export const isNonContiguousSeatSelectableFactory =
  () =>
  (state: AppState, props: OfSeat): boolean => {
    const { locked, available } = getSeatById(state, props);
    return Boolean(locked || (available && isInSelectedTicketType(state, props)));
  };

// Prices beside the chosen one

/** In whole dollars, by equivalency key. */
export const getTicketTypeSelectedSkuPriceDifferenceMap = createSelector(
  [getAllSkusAvailability, getPricePerItemOfOneSelectedSku],
  (availabilities, chosenPrice = NaN): Readonly<Record<string, number>> =>
    Object.fromEntries(
      Object.entries(availabilities).map(([key, { Price = NaN }]) => [key, Math.round(Price - chosenPrice)]),
    ),
);

/** The legend of the map, from the cheapest ticket type on. @public */
export const getTicketTypeColorPriceDifferenceMap = createSelector(
  [
    getTicketTypeSelectedSkuPriceDifferenceMap,
    (state: AppState, { useBestFit = false }: { useBestFit?: boolean } = {}) =>
      useBestFit ? getBestFitTicketColorMap(state) : skuSectionNameByTicketType(state),
  ],
  (differences, colors = {}) =>
    Object.fromEntries(
      Object.entries(colors)
        .flatMap(([key, color]) => {
          const price = differences[key];
          return price === undefined ? [] : [[key, { price, color }] as const];
        })
        .sort(([, a], [, b]) => a.price - b.price || 0),
    ),
);

// Another date

/** The cheapest ticket types of another date that can take the place of these, in the same quantities. */
export const getEquivalentSeatsForDate = (
  state: AppState,
  { skus, date }: { skus: readonly TicketTypeRecord[]; date: OrbelDate },
) =>
  skus.flatMap(({ itemInfo, assignedSeats: { length: quantity } = [] }) => {
    const found = priceSortedAssignedSeatingSkus(state).find(
      (sku) =>
        isSameId(sku['@ProductId'], itemInfo?.productId) &&
        isSameId(sku['@SkuId'], itemInfo?.skuId) &&
        orbelDateFromServerString(sku.StartDate).getTime() === date.getTime() &&
        (sku.Availability?.[0]?.QuantityAvailable ?? 0) >= quantity &&
        (sku.MinPurchaseQuantity ?? 0) <= quantity,
    );
    const { '@EquivalencyKey': EquivalencyKey, '@ItemId': ItemId, '@SkuId': SkuId } = found ?? {};
    return EquivalencyKey ? { EquivalencyKey, ItemId, Quantity: quantity, SkuId } : [];
  });

/** One comes from a search, the other from a seat request. */
const isSameId = (a?: Id, b?: Id): boolean => String(a) === String(b);
