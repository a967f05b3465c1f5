import type { RoomGuests } from '../ids';
import { at, isRecord, type Json, type JsonRecord, list, merge, textAt } from '../json';
import type { Product } from '../products';
import type { State } from '../state';
import { addMinutes, type CityTime, dayOf } from '../time';
import { endOf, type Offer, offerOf } from './offer';
import { cents, nightlyPrices } from './prices';
import { lineFields } from './rows';
import { eventSeat, heldSeats } from './seating';
import { airComponent, packageRoom, rideDetails } from './travel';

/** A line of a cart with all that is asked for its booking. */
export const lineRecord = (offer: Offer, state: State, now: number): JsonRecord => {
  const fields = lineFields(offer, state, now);
  if (offer.product.type === 'MERCHANDISE') return fields;
  if (offer.product.type === 'AIR_HOTEL') return { ...fields, ...packageFields(offer, state, now) };
  return { ...fields, ServiceType: offer.sku.service, BookingDetails: bookingDetails(offer, state, now) };
};

/** A package is told by its parts: it has no product type of its own, and its travellers stand in them. */
const packageFields = (offer: Offer, state: State, now: number): JsonRecord => {
  const start = `${dayOf(offer.item.start)}T00:00:00`;
  const end = `${dayOf(endOf(offer))}T00:00:00`;
  const rooms = [{ adults: offer.item.quantity, childAges: [] }];
  const hotel = offerOf({ ...offer.item, sku: packageRoom, start, end, quantity: 1, rooms }, state);
  return {
    '@ProductTypeCode': undefined,
    '@SearchKey': `P${offer.sku.id}`,
    EndDate: end,
    Components: { OrderItem: [airComponent(offer), ...(hotel ? [lineRecord(hotel, state, now)] : [])] },
    BookingDetails: { Terms: termRecords(offer.product) },
  };
};

const termRecords = ({ terms }: Product): JsonRecord | undefined =>
  terms && {
    Term: Object.entries(terms).map(([code, text]) => ({ '@Type': termName(code), '@TypeCode': code, $: text })),
  };

/** "Pickup location". The app compares one name, letter by letter. */
const termName = (code: string) =>
  code === 'PRINT_AT_HOME' ? 'Print at Home' : code.charAt(0) + code.slice(1).toLowerCase().replace(/_/g, ' ');

const bookingDetails = (offer: Offer, state: State, now: number): JsonRecord => {
  const { item, sku, product } = offer;
  const { resortFee, pickups } = product;
  const [fulfillment] = sku.fulfillment ?? [];
  const seats = heldSeats(offer, state, now);
  return {
    ...(item.rooms
      ? { Rooms: { Room: item.rooms.map((room, index) => roomRecord(offer, room, index)) } }
      : { Guests: guestRecords(offer) }),
    SeatAssignments: seats.length ? { EventSeat: seats.map(({ seat, hold }) => eventSeat(seat, hold)) } : undefined,
    DeferredFees: resortFee && {
      DeferredFee: [{ Name: 'Resort Fee', FeeValue: resortFee.fee, FeeDetails: resortFee.details }],
    },
    Terms: termRecords(product),
    FulfillmentDetails: fulfillment && { SelectedFulfillment: fulfillment },
    PickupLocation: pickups && { AvailableLocations: { Location: pickupTexts(pickups, item.start) } },
    ...rideDetails(offer),
  };
};

const clock = new Intl.DateTimeFormat('en-US', { timeZone: 'UTC', hour: 'numeric', minute: '2-digit' });

/** "The Solana - 7:15 AM" */
const pickupTexts = (pickups: Readonly<Record<string, number>>, start: CityTime): string[] =>
  Object.entries(pickups).map(([place, minutes]) => {
    const time = clock.format(new Date(`${addMinutes(start, -minutes)}Z`));
    // The formatter writes a blank of its own before "AM".
    return `${place} - ${time.replace(/\s/, ' ')}`;
  });

const namesOnly = { who: 'first', fields: ['FirstName', 'LastName'] } as const;

const asksGuest = ({ guests: { who } = namesOnly }: Product, index: number) =>
  who === 'all' || (who === 'first') === (index === 0);

/** What the service wants to know of a guest; a guest of whom it wants nothing still has a record. */
const guestRequirement = (product: Product, index: number): JsonRecord => {
  const { fields } = product.guests ?? namesOnly;
  const asked = asksGuest(product, index);
  return Object.fromEntries([...fields.map((field) => [`@${field}Required`, asked]), ['@EmailRequired', false]]);
};

const guestRecords = ({ item, product }: Offer): JsonRecord => ({
  AdultGuest: Array.from({ length: item.quantity }, (_, index) => guestRequirement(product, index)),
});

const roomRecord = (offer: Offer, room: RoomGuests, index: number): JsonRecord => {
  const { product, sku } = offer;
  const { adults, childAges } = room;
  const nights = nightlyPrices(offer, room);
  const sum = (price: (night: (typeof nights)[number]) => number) =>
    cents(nights.reduce((total, night) => total + price(night), 0));
  return {
    '@Id': String(index + 1),
    Guests: {
      AdultGuest: Array.from({ length: adults }, (_, guest) => guestRequirement(product, guest)),
      ChildGuest: childAges.length ? childAges.map((Age, child) => ({ '@Id': child + 1, Age })) : undefined,
    },
    Options: sku.options && {
      Option: sku.options.map(({ name, description, choices }) => ({
        Name: name,
        Description: description,
        Choices: { Choice: choices.map(({ value, description: text }) => ({ Value: value, Description: text })) },
      })),
    },
    Pricing: {
      Price: sum(({ rate, extra }) => rate + extra),
      Fee: cents((sku.fee ?? 0) * nights.length),
      Tax: cents((sku.tax ?? 0) * nights.length),
      ExtraPersonCharge: sum(({ extra }) => extra),
      ExtraPersonCount: Math.max(0, adults + childAges.length - 2),
      NightPricing: nights.map(({ date, rate, extra }) => ({
        Date: date,
        Pricing: { Price: cents(rate + extra), ExtraPersonCharge: extra },
      })),
    },
  };
};

/** Guest fields that are asked for and have no value in a sent line. Nobody insists on a date of birth. */
export const missingResponses = ({ item, product }: Offer, sent: Json): string[] => {
  if (['AIR_HOTEL', 'MERCHANDISE'].includes(product.type)) return [];
  const details = at(sent, 'BookingDetails');
  const rooms = list(at(details, 'Rooms.Room'));
  const groups = item.rooms
    ? item.rooms.map(({ adults }, room) => ({ adults, guests: at(rooms[room], 'Guests.AdultGuest') }))
    : [{ adults: item.quantity, guests: at(details, 'Guests.AdultGuest') }];
  const needed = (product.guests ?? namesOnly).fields.filter((field) => field !== 'DateOfBirth');
  return groups.flatMap(({ adults, guests }) =>
    Array.from({ length: adults }, (_, index) => index)
      .filter((index) => asksGuest(product, index))
      .flatMap((index) => needed.filter((field) => !isResponse(field, textAt(list(guests)[index], field)))),
  );
};

const isResponse = (field: string, text: string) => (field === 'Weight' ? Number(text) > 0 : text.trim() !== '');

/** A line with what the shopper filled in: guests, options, telephone, places. The rest of it stays the service's. */
export const filledLine = (line: JsonRecord, sent: Json): JsonRecord => {
  const parts = list(at(line, 'Components.OrderItem'));
  if (parts.length) {
    const sentParts = list(at(sent, 'Components.OrderItem'));
    const filled = parts.filter(isRecord).map((part, index) => filledLine(part, sentParts[index]));
    return { ...line, Components: { OrderItem: filled } };
  }
  const details = at(sent, 'BookingDetails');
  if (!isRecord(line.BookingDetails) || !isRecord(details)) return line;
  const { SeatAssignments, DeferredFees, Terms, FulfillmentDetails, ...filled } = details;
  return { ...line, BookingDetails: merge(line.BookingDetails, filled) };
};
