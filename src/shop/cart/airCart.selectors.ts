import { getAirHotelComponents, isAirHotelItem } from '@/api/records/orderItem.helpers';
import type { FlightSegment } from '@/api/types/bookings';
import type { OrderItem } from '@/api/types/orderItems';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { cartItemsSelector } from './cart.selectors';
import { numTicketsSelector } from './lines/cartItem.selectors';

/*
 * The flights of a package: each way is a journey, each flight of it a segment.
 */

export const airCartItemJournies = ({ Itinerary }: OrderItem) => Itinerary?.Journey ?? EMPTY_LIST;

export const firstAirJourneySegment = (airItem: OrderItem): FlightSegment =>
  airCartItemJournies(airItem)[0]?.Segment?.[0] ?? EMPTY_RECORD;

/** Where the way back begins. */
export const lastAirJourneyFirstSegment = (airItem: OrderItem): FlightSegment | undefined =>
  airCartItemJournies(airItem).at(-1)?.Segment?.[0];

export const allSegmentsInJourney = (airItem: OrderItem): FlightSegment[] =>
  airCartItemJournies(airItem).flatMap(({ Segment }) => Segment ?? []);

/** Without repeats, in the order of the flights. */
export const airlineCodes = (airItem: OrderItem): string[] => [
  ...new Set(allSegmentsInJourney(airItem).flatMap(({ Airline }) => Airline || [])),
];

export const hasAirHotel = (state: AppState): boolean => cartItemsSelector(state).some(isAirHotelItem);

/** Who travels with the first package, children included. */
export const airHotelGuestCount = (state: AppState): number => {
  const packageItem = cartItemsSelector(state).find(isAirHotelItem);
  return packageItem ? numTicketsSelector(getAirHotelComponents(packageItem).airItem) : 0;
};
