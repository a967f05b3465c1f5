import { readItemId } from '../ids';
import { at, isRecord, type JsonRecord, list, merge, numberAt } from '../json';
import type { Cart, Promo, State } from '../state';
import { lineRecord } from './line';
import { type Offer, offerOf } from './offer';
import { cents, insurancePrice } from './prices';
import { ticketRecords } from './tickets';

const processingFee = 2.95;

/** What a cart holds, at the prices that are in force for it. */
export const offersIn = ({ items, raised = [] }: Cart, state: State): Offer[] =>
  items.flatMap((id) => {
    const offer = offerOf(readItemId(id), state);
    if (!offer) return [];
    const { sku } = offer;
    return { ...offer, sku: raised.includes(sku.id) ? { ...sku, price: sku.price + (sku.raise ?? 0) } : sku };
  });

/** A discount is a negative amount, and 0 when the order does not meet its terms. */
const discountOf = ({ dollars = 0, percent = 0, minimum = 0 }: Promo, price: number) =>
  price < minimum ? 0 : -cents(Math.min(price, dollars + (price * percent) / 100));

const promoRecord = (code: string, promo: Promo, price: number): JsonRecord => {
  const value = discountOf(promo, price);
  const text = promo.percent ? `${promo.percent}% off` : `$${promo.dollars} off`;
  return {
    '@Value': value,
    PromoCode: [
      {
        '@Code': code,
        '@Name': text,
        '@Value': value,
        IsQualified: value !== 0,
        UnqualifiedReason: value ? undefined : `The order must come to at least $${promo.minimum}.`,
        Details: { Name: code, BannerText: text, MarketingDescription: `${text} your whole order` },
      },
    ],
  };
};

/** The order that a cart makes: its lines, the service's fee, the discount and their sum. */
export const orderRecord = (cart: Cart, state: State, now: number): OrderRecord => {
  const offers = offersIn(cart, state);
  const lines = offers.map((offer) => ({ offer, line: lineRecord(offer, state, now) }));
  const isInsurance = ({ offer }: { offer: Offer }) => offer.product.type === 'TRIP_INSURANCE';
  const sum = (field: string) =>
    cents(lines.reduce((total, entry) => total + (isInsurance(entry) ? 0 : numberAt(entry.line, field)), 0));
  const fee = offers.some(({ product }) => product.type === 'SHOW') ? processingFee : 0;
  const promo = cart.promo !== undefined && offers.length ? state.promos[cart.promo] : undefined;
  const discount = promo ? discountOf(promo, sum('Price')) : 0;
  const covered = cents(sum('Total') + fee + discount);
  const insurance = insurancePrice(covered);
  const OrderItem = lines.map((entry) => (isInsurance(entry) ? insured(entry.line, insurance) : entry.line));
  return {
    '@CartId': cart.id,
    OrderItems: { OrderItem },
    Fees: fee ? { Fee: [{ Name: 'Order processing fee', Amount: fee }] } : undefined,
    Total: cents(covered + lines.filter(isInsurance).length * insurance),
    PromoCodes: promo && promoRecord(cart.promo ?? '', promo, sum('Price')),
  };
};

/** The service never says what is left to pay: it does not know the gift cards that the shopper has put in. */
export interface OrderRecord extends JsonRecord {
  OrderItems: { OrderItem: JsonRecord[] };
  Total: number;
}

const insured = (line: JsonRecord, price: number): JsonRecord => ({
  ...line,
  Price: price,
  BasePrice: price,
  Fee: 0,
  Tax: 0,
  Total: price,
  Availability: [{ Quantity: 1, Price: price }],
});

export const withLineErrors = (order: OrderRecord, errors: ReadonlyMap<string, JsonRecord>): OrderRecord => ({
  ...order,
  OrderItems: {
    OrderItem: order.OrderItems.OrderItem.map((line) => {
      const error = errors.get(String(line['@ItemId']));
      return error ? { ...line, Errors: { Error: [error] } } : line;
    }),
  },
});

/** The order once it is booked: numbers on it, its lines and its rooms, and the tickets. */
export const confirmedOrder = (
  order: OrderRecord,
  offers: readonly Offer[],
  confirmation: string,
  host: string,
): JsonRecord => ({
  ...order,
  '@ConfirmationNumber': confirmation,
  OrderItems: {
    OrderItem: order.OrderItems.OrderItem.map((line, index) => {
      const offer = offers[index];
      return offer ? confirmedLine(line, offer, `${confirmation}-${index + 1}`, host) : line;
    }),
  },
});

const confirmedLine = (line: JsonRecord, offer: Offer, number: string, host: string): JsonRecord => {
  const { sku } = offer;
  const rooms = list(at(line, 'BookingDetails.Rooms.Room'));
  const seats = list(at(line, 'BookingDetails.SeatAssignments.EventSeat'));
  const tickets = ticketRecords(offer, number, host, seats.filter(isRecord));
  const page = `https://${host}/tickets/${number}`;
  const details: JsonRecord = {
    ...(rooms.length && {
      Rooms: { Room: rooms.map((room, index) => merge(room, { '@ConfirmationNumber': `${number}-R${index + 1}` })) },
    }),
    ...(sku.fulfillment?.[0] === 'PRINT_AT_HOME' && { FulfillmentDetails: { FulfillmentLink: page } }),
    ...(tickets.length && {
      Ticketing: { TicketsUrl: sku.tickets === 'link' ? page : undefined, Tickets: { Ticket: tickets } },
    }),
  };
  return {
    ...line,
    // A hotel has a number of its own beside the seller's.
    '@ConfirmationNumber': rooms.length ? `${number},H${number.slice(1)}` : number,
    ...(isRecord(line.BookingDetails) && { BookingDetails: merge(line.BookingDetails, details) }),
  };
};
