import { sumResortFees, termsWithTypeCodes } from '@/api/records/orderItem.helpers';
import { TERM_TYPE_CODES } from '@/api/records/product.constants';
import { totalQuantity } from '@/api/records/product.helpers';
import type { Guest, Room } from '@/api/types/bookings';
import type { OrderItem, Term } from '@/api/types/orderItems';
import type { ServiceDateTime } from '@/api/types/values';
import { printServerDateTime } from '@/core/dates';
import { EMPTY_LIST } from '@/core/util/empty';
import { add } from '@/core/util/money';
import { counted } from '@/core/util/text';
import { promoName } from './promotion.selectors';

/*
 * What the confirmation tells of a booked item.
 */

const dayText = (date?: ServiceDateTime): string | undefined =>
  date && printServerDateTime(date, { excludeTime: true });

// Travelers

export const fullNameOf = ({ FirstName, LastName }: Guest = {}): string | undefined =>
  FirstName && LastName ? `${FirstName} ${LastName}` : undefined;

export const fullAdultNames = ({ BookingDetails }: OrderItem): string[] =>
  (BookingDetails?.Guests?.AdultGuest ?? []).flatMap((guest) => fullNameOf(guest) ?? []);

// Tickets

export const ticketInfo = (item: OrderItem) => {
  const { StartDate, Price = 0, Fee = 0, Total = 0 } = item;
  return {
    ticketHolder: fullAdultNames(item)[0],
    confirmationNumber: item['@ConfirmationNumber'],
    ticketType: item['@SkuName'],
    ticketQuantity: totalQuantity(item),
    startTime: StartDate && printServerDateTime(StartDate),
    startDate: dayText(StartDate),
    ticketPrice: Price,
    ticketServiceFee: Fee,
    ticketTotal: Total,
  };
};

export const tourKeyValues = (item: OrderItem) => {
  const pickupLocation = item.BookingDetails?.PickupLocation?.Value ?? '';
  return {
    ...ticketInfo(item),
    pickupLocation,
    // "The Solana - 7:15 AM"
    pickupTime: pickupLocation.split(' - ')[1],
    passengerNames: fullAdultNames(item).join(', '),
    startTime: dayText(item.StartDate),
    description: item.Notes ?? '',
  };
};

/** Who may take the tickets, and how: each text on a line of its own. */
export const ticketPickupInstructions = (item: OrderItem) => {
  const termsText = (...typeCodes: string[]) => termsWithTypeCodes(item, typeCodes).join(' ');
  const { PICKUP_NAME, CHANGE_POLICY, PICKUP_REQUIREMENTS } = TERM_TYPE_CODES;
  const { PICKUP_LOCATION, PICKUP_INSTRUCTIONS, FORFEIT_TICKETS } = TERM_TYPE_CODES;
  return {
    pickupEligibility: termsText(PICKUP_NAME, CHANGE_POLICY, PICKUP_REQUIREMENTS),
    pickupInstructions: [termsText(PICKUP_LOCATION), termsText(PICKUP_INSTRUCTIONS, FORFEIT_TICKETS)].filter(Boolean),
  };
};

export const fulfillmentInfo = ({ BookingDetails }: OrderItem) => {
  const { SelectedFulfillment, FulfillmentLink } = BookingDetails?.FulfillmentDetails ?? {};
  return { selectedFulfillment: SelectedFulfillment, fulfillmentLink: FulfillmentLink };
};

export const ticketsUrl = ({ BookingDetails }: OrderItem): string => BookingDetails?.Ticketing?.TicketsUrl ?? '';

export const containsBarcodes = ({ BookingDetails }: OrderItem): boolean =>
  (BookingDetails?.Ticketing?.Tickets?.Ticket ?? []).some(
    ({ Barcodes }) => [Barcodes?.Barcode ?? []].flat().length > 0,
  );

export const getTerms = ({ BookingDetails }: OrderItem): readonly Term[] => BookingDetails?.Terms?.Term ?? EMPTY_LIST;

// Hotels

export const hotelRooms = ({ BookingDetails }: OrderItem): readonly Room[] => BookingDetails?.Rooms?.Room ?? EMPTY_LIST;

export const hotelKeyValues = (item: OrderItem) => ({
  numberOfRooms: hotelRooms(item).length,
  subtotal: item.Price ?? 0,
  taxesAndFees: add(item.Tax, item.Fee),
  totalPaidAtBooking: item.Total ?? 0,
  resortFees: sumResortFees([item]),
  roomType: item['@SkuName'],
  promotionName: promoName(item),
  numberOfNights: item.Availability?.length ?? 0,
  checkinDate: dayText(item.StartDate),
  checkoutDate: dayText(item.EndDate),
});

/** A heading stands alone. */
export type DetailRow = readonly [name: string, value?: string];

/** The rows for all rooms, each room after its heading. */
export const hotelRoomDetails = (item: OrderItem): DetailRow[] =>
  hotelRooms(item).flatMap((room, index): DetailRow[] => {
    const { AdultGuest = [], ChildGuest = [] } = room.Guests ?? {};
    const adults = counted(AdultGuest.length, 'adult');
    return [
      [`Room #${index + 1}:`],
      ['Check-in name', fullNameOf(AdultGuest[0])],
      ['Confirmation number', String(room['@ConfirmationNumber'] ?? '')],
      ['Guests', ChildGuest.length > 0 ? `${adults}, ${ChildGuest.length} children` : adults],
      ['Special requests', chosenOptions(room).join(', ')],
    ];
  });

const chosenOptions = ({ Options }: Room): string[] =>
  (Options?.Option ?? []).flatMap(
    ({ Value, Choices }) => Choices?.Choice?.find((choice) => choice.Value === Value)?.Description || [],
  );
