import { flights, limousinePlaces } from '../data/travel';
import { itemIdOf } from '../ids';
import type { JsonRecord } from '../json';
import { addMinutes, type Day, dayOf } from '../time';
import { endOf, type Offer } from './offer';

/** The room of the packages. */
export const packageRoom = 2011;

const journey = (legs: (typeof flights)[keyof typeof flights], day: Day, firstId: number): JsonRecord => ({
  Segment: legs.map(({ airline, number, from, to, leaves, minutes }, index) => ({
    Id: String(firstId + index),
    Airline: airline,
    FlightNumber: number,
    Cabin: 'Economy',
    Duration: minutes,
    Departure: { Date: addMinutes(`${day}T00:00:00`, leaves), Airport: from },
    Arrival: { Date: addMinutes(`${day}T00:00:00`, leaves + minutes), Airport: to },
  })),
});

/** Whom an airline wants to know by more than the name. */
const passenger: JsonRecord = {
  '@FirstNameRequired': true,
  '@MiddleNameRequired': false,
  '@LastNameRequired': true,
  '@DateOfBirthRequired': true,
  '@GenderRequired': true,
};

/** The flights of a package, there and back. */
export const airComponent = (offer: Offer): JsonRecord => {
  const { item, sku } = offer;
  const firstDay = dayOf(item.start);
  const lastDay = dayOf(endOf(offer));
  return {
    '@ItemId': `${itemIdOf(item)}-air`,
    '@xsi.type': 'AirOrderItem',
    '@ProductTypeCode': 'AIR',
    '@ProductName': 'Flights to Ardenza and back',
    '@SkuName': 'Economy',
    '@SupportsSeatSelection': true,
    StartDate: `${firstDay}T07:00:00`,
    EndDate: `${lastDay}T20:55:00`,
    Availability: [{ Quantity: item.quantity, Price: sku.price }],
    Itinerary: { Journey: [journey(flights.out, firstDay, 1), journey(flights.back, lastDay, 1 + flights.out.length)] },
    BookingDetails: {
      Guests: { AdultGuest: Array.from({ length: item.quantity }, () => passenger) },
      SeatSelections: {
        Selection: [
          { SegmentId: '1', GuestId: '1', Seat: { Id: '14A' } },
          { SegmentId: '3', GuestId: '1', Seat: { Id: '9C' } },
        ],
        Pricing: { Total: 24 },
      },
      Terms: {
        Term: [
          { '@Type': 'Fare rules', '@TypeCode': 'FARE_CLASS', $: 'The fare is not refundable.' },
          { '@Type': 'Basic Economy', '@TypeCode': 'CUSTOM_RESTRICTION2', $: 'One small bag under the seat.' },
        ],
      },
    },
  };
};

/** What rides ask for beside the names. */
export const rideDetails = ({ item, sku, product }: Offer): JsonRecord => {
  if (product.type === 'TRANSPORTATION') {
    const Choice = [{ Value: 'No' }, { Value: 'Yes' }].map(({ Value }) => ({ Value, Description: Value }));
    return {
      Options: { Option: [{ Name: 'wheelchairAccessibility', Description: 'Wheelchair access', Choices: { Choice } }] },
    };
  }
  if (product.type !== 'LIMO') return {};
  const places = { AvailableLocations: { Location: limousinePlaces } };
  const isRoundTrip = sku.service === 'AIRPORT_TRANSFER_ROUNDTRIP';
  return {
    ContactInfo: {},
    Itinerary: { PickupDate: item.start, PickupLocation: places, DropoffLocation: places },
    ReturnItinerary: isRoundTrip
      ? { PickupDate: addMinutes(item.start, 3 * 24 * 60), PickupLocation: places, DropoffLocation: places }
      : undefined,
  };
};
