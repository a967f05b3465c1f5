import { getAirHotelComponents } from '@/api/records/orderItem.helpers';
import type { FlightSegment, Guest, Itinerary } from '@/api/types/bookings';
import type { OrderItem } from '@/api/types/orderItems';
import type { AncillaryElement } from '@/api/types/products';
import type { ServiceDateTime } from '@/api/types/values';
import {
  convertServerDateTime,
  printMilitaryTime,
  printServerDateTime,
  printServerTime,
  SHORT_MONTH_NAMES,
} from '@/core/dates';
import { numTicketsSelector } from '@/shop/cart/lines/cartItem.selectors';
import { cityName, name } from '@/shop/catalog/ancillaryData/ancillaryData.selectors';
import { fullNameOf, hotelRooms, ticketInfo } from '@/shop/checkout/bookedItem.selectors';

/*
 * Booked packages, flights and limousines.
 */

type Elements = readonly AncillaryElement[];

// Packages

export const packageHotelItems = ({ Components }: OrderItem): OrderItem[] =>
  (Components?.OrderItem ?? []).filter((part) => part['@xsi.type'] === 'HotelOrderItem');

/** The first hotel with the rooms of all. */
export const hotelItemFromPackage = (packageItem: OrderItem): OrderItem => {
  const { hotelItem } = getAirHotelComponents(packageItem);
  const Room = packageHotelItems(packageItem).flatMap(hotelRooms);
  return { ...hotelItem, BookingDetails: { ...hotelItem.BookingDetails, Rooms: { Room } } };
};

export const airItemFromPackage = (packageItem: OrderItem): OrderItem => getAirHotelComponents(packageItem).airItem;

// Flights

export const getSelectedSeatsFromAirItem = (item: OrderItem) =>
  (item['@ProductTypeCode'] === 'AIR' ? (item.BookingDetails?.SeatSelections?.Selection ?? []) : []).map(
    ({ Seat, SegmentId, GuestId }) => ({ seat: Seat?.Id, bkSegmentId: SegmentId, bkGuestId: GuestId }),
  );

/** Rows to show: for each flight its number, where it leaves and lands, and its seats, with an empty row between two. */
export const flattenFlights = (
  airItem: OrderItem,
  segments: readonly FlightSegment[],
  airports?: Elements,
  airlines?: Elements,
) => {
  const seats = getSelectedSeatsFromAirItem(airItem);
  const stop = ({ Date: date, Airport: airport }: { Date?: ServiceDateTime; Airport?: string } = {}) => ({
    date,
    airport,
    city: cityName(airports, airport),
  });
  const day = otherLandingDay(segments);
  return segments.flatMap(({ Id, Airline, FlightNumber, Departure, Arrival }, index) => {
    const isLast = index === segments.length - 1;
    return [
      { airlineName: name(airlines, Airline), flightNumber: FlightNumber },
      stop(Departure),
      { ...stop(Arrival), ...(isLast && day && { day }) },
      { finalSeats: seats.filter(({ bkSegmentId }) => bkSegmentId === Id) },
      ...(isLast ? [] : [{}]),
    ];
  });
};

/** "(Mar 7)" for a landing on another day than that of the first departure. */
const otherLandingDay = (segments: readonly FlightSegment[]): string | undefined => {
  const start = convertServerDateTime(segments[0]?.Departure?.Date);
  const end = convertServerDateTime(segments.at(-1)?.Arrival?.Date);
  if (!start.day || !end.day || start.day === end.day) return undefined;
  return `(${SHORT_MONTH_NAMES[Number(end.month) - 1]} ${Number(end.day)})`;
};

/** Each number once, with the airline that has it. */
export const airlineConfirmationNumbers = (
  segments: readonly FlightSegment[] = [],
  airlines?: Elements,
  fallback = '',
): [confirmationNumber: string, airlineName: string][] => {
  const names = new Map<string, string>();
  for (const { ConfirmationNumber: number, Airline: code } of segments) {
    if (number && code) names.set(number, name(airlines, code) || (fallback === 'Multiple Airlines' ? code : fallback));
  }
  return [...names];
};

const passengerInfo = ({ SpecialServiceRequest: request, Membership: memberships = [], ...guest }: Guest) => ({
  specialRequests: request?.Description || 'None',
  frequentFlyerNumbers:
    memberships
      .filter(({ Type }) => Type === 'FFN')
      .map(({ MembershipId }) => MembershipId)
      .join(', ') || 'Not provided',
  name: fullNameOf(guest) ?? 'Not provided',
});

/** Children last. */
export const flightPassengers = ({ BookingDetails }: OrderItem) => {
  const { AdultGuest = [], ChildGuest = [] } = BookingDetails?.Guests ?? {};
  return [...AdultGuest, ...ChildGuest].map(passengerInfo);
};

// Limousines

export const limoInfo = (item: OrderItem) => {
  const { Itinerary: pickup, ReturnItinerary: back, ContactInfo, Notes } = item.BookingDetails ?? {};
  const [hours] = item.Availability ?? [];
  return {
    ...ticketInfo(item),
    hourlyRate: hours?.Price ?? 0,
    numberOfHours: hours?.Quantity ?? 0,
    numberOfPassengers: numTicketsSelector(item),
    bestTimeToCall: ContactInfo?.CallTimePreference ?? '',
    cellPhoneNumber: ContactInfo?.MobilePhoneNumber ?? '',
    pickupInformation: {
      'Pick up date': dayOf(pickup),
      'Pick up time': timeOf(pickup),
      'Pick up location': pickup?.PickupLocation?.Value,
      'Drop off location': pickup?.DropoffLocation?.Value,
      'Arrival airline': pickup?.FlightInfo?.Airline,
      'Arrival flight number': pickup?.FlightInfo?.FlightNumber,
      'Arrival flight time': flightTimeOf(pickup),
    },
    returnInformation: {
      'Departure date': dayOf(back),
      'Departure flight time': flightTimeOf(back),
      'Departure pick up time': timeOf(back),
      'Departure pick up location': back?.PickupLocation?.Value,
      'Departure airline': back?.FlightInfo?.Airline,
      'Departure flight number': back?.FlightInfo?.FlightNumber,
    },
    additionalNotes: Notes ?? '',
  };
};

const dayOf = ({ PickupDate }: Itinerary = {}) => PickupDate && printServerDateTime(PickupDate, { excludeTime: true });
const timeOf = ({ PickupDate }: Itinerary = {}) => PickupDate && printServerTime(PickupDate);
const flightTimeOf = ({ FlightInfo }: Itinerary = {}) => FlightInfo?.Time && printMilitaryTime(FlightInfo.Time);
