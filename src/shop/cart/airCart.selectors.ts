import type { FlightSegment } from '@/api/types/bookings';
import type { OrderItem } from '@/api/types/orderItems';
import { EMPTY_LIST } from '@/core/util/empty';

/*
 * The flights of a package: each way is a journey, each flight of it a segment.
 */

export const airCartItemJournies = ({ Itinerary }: OrderItem) => Itinerary?.Journey ?? EMPTY_LIST;

export const allSegmentsInJourney = (airItem: OrderItem): FlightSegment[] =>
  airCartItemJournies(airItem).flatMap(({ Segment }) => Segment ?? []);

/** Without repeats, in the order of the flights. */
export const airlineCodes = (airItem: OrderItem): string[] => [
  ...new Set(allSegmentsInJourney(airItem).flatMap(({ Airline }) => Airline || [])),
];
