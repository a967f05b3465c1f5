import type { FlightSegment } from '@/api/types/bookings';
import type { OrderItem } from '@/api/types/orderItems';
import { diffSeconds, orbelDateFromServerString } from '@/core/dates';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { airCartItemJournies, allSegmentsInJourney, lastAirJourneyFirstSegment } from '@/shop/cart/airCart.selectors';

/*
 * The flights of a package: there and back, each way with its segments and seats.
 */

type Journey = ReturnType<typeof airCartItemJournies>[number];

export const airCartItemFirstJourney = (airItem: OrderItem): Journey => airCartItemJournies(airItem)[0] ?? EMPTY_RECORD;

export const airCartItemLastJourney = (airItem: OrderItem): Journey =>
  airCartItemJournies(airItem).at(-1) ?? EMPTY_RECORD;

export const firstAirJourneySegments = (airItem: OrderItem): readonly FlightSegment[] =>
  airCartItemFirstJourney(airItem).Segment ?? EMPTY_LIST;

export const firstAirJourneyLastSegment = (airItem: OrderItem) => firstAirJourneySegments(airItem).at(-1);

export const lastAirJourneyFirstSegments = (airItem: OrderItem): readonly FlightSegment[] =>
  airCartItemLastJourney(airItem).Segment ?? EMPTY_LIST;

export const lastAirSegment = (airItem: OrderItem) => lastAirJourneyFirstSegments(airItem).at(-1);

export const allClassesInJourney = (airItem: OrderItem): (string | undefined)[] => [
  ...new Set(allSegmentsInJourney(airItem).map(({ Cabin }) => Cabin)),
];

/** In minutes, with the time between two flights. */
export const totalTravelTime = (segments: readonly FlightSegment[]): number =>
  segments.reduce((sum, { Duration, Departure }, index) => {
    const landing = segments[index - 1]?.Arrival?.Date;
    const wait =
      landing && Departure?.Date
        ? diffSeconds(orbelDateFromServerString(landing), orbelDateFromServerString(Departure.Date))
        : 0;
    return sum + Number(Duration ?? 0) + Math.floor(wait / 60);
  }, 0);

// Seats

export const airCartItemSupportsSeatSelection = (airItem: OrderItem) => airItem['@SupportsSeatSelection'];

export const airCartItemSelectedSeats = ({ BookingDetails }: OrderItem) => BookingDetails?.SeatSelections;

export const airCartItemHasSelectedSeats = (airItem: OrderItem): boolean => Boolean(airCartItemSelectedSeats(airItem));

export const airCartItemSelectedSeatsPrice = (airItem: OrderItem): number =>
  airCartItemSelectedSeats(airItem)?.Pricing?.Total ?? 0;

/** The seats on the way there or back, such as "14A, 9C". Segments are numbered through. */
const seatsOf = (airItem: OrderItem, isWayBack: boolean): string | undefined => {
  const selections = airCartItemSelectedSeats(airItem)?.Selection;
  const wayBack = lastAirJourneyFirstSegment(airItem);
  if (!selections || !wayBack) return undefined;
  return selections
    .filter(({ SegmentId }) => Number(SegmentId) >= Number(wayBack.Id) === isWayBack)
    .map(({ Seat }) => Seat?.Id)
    .join(', ');
};

export const firstAirJourneySelectedSeats = (airItem: OrderItem) => seatsOf(airItem, false);

export const lastAirJourneySelectedSeats = (airItem: OrderItem) => seatsOf(airItem, true);
