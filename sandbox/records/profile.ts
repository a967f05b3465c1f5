import type { JsonRecord } from '../json';
import type { Product } from '../products';
import type { Account, BookedOrder, State } from '../state';
import { datedFrom, withOffset } from '../time';
import { endOf, type Offer, offerOf } from './offer';
import { ticketRecords } from './tickets';

/** Every value of a SOAP response is text. */
export const userProfile = ({ email, firstName, lastName, phone, cards }: Account): JsonRecord => ({
  '@FirstName': firstName,
  '@LastName': lastName,
  EmailAddresses: { EmailAddress: { '@EmailAddress': email, '@Type': 'USERNAME' } },
  ...(phone && { PhoneNumbers: { PhoneNumber: { '@PhoneNumber': phone, '@Type': 'PHONE' } } }),
  ...(cards.length && {
    PaymentOptions: {
      PaymentOption: cards.map((card) => ({
        '@Id': card.id,
        '@IsDefault': String(card.isDefault ?? false),
        BillingInfo: {
          '@FirstName': firstName,
          '@LastName': lastName,
          Address: { '@PostalCode': card.postalCode, '@CountryCode': card.countryCode },
        },
        AccountInfo: {
          '@AccountNumber': card.number.slice(-4).padStart(card.number.length, 'X'),
          '@ExpirationMonth': String(card.month),
          '@ExpirationYear': String(card.year),
        },
      })),
    },
  }),
});

/** An order of the shopper's history. */
export const profileOrder = (order: BookedOrder, state: State, host: string, now: number): JsonRecord => ({
  '@Id': order.confirmation,
  '@ConfirmationNumber': order.confirmation,
  '@OrderDate': datedFrom(now, order.ordered),
  '@Total': order.total.toFixed(2),
  Status: { '@StatusCode': order.status },
  OrderItems: {
    OrderItem: order.items.flatMap(({ item, confirmation, seats }) => {
      const end = item.end && datedFrom(now, item.end);
      const offer = offerOf({ ...item, start: datedFrom(now, item.start), end }, state);
      return offer ? profileItem(offer, confirmation, state, host, seats) : [];
    }),
  },
});

const profileItem = (
  offer: Offer,
  confirmation: string,
  { switches }: State,
  host: string,
  seats?: readonly JsonRecord[],
): JsonRecord => {
  const { item, product } = offer;
  const end = endOf(offer);
  const tickets = ticketRecords(offer, confirmation, host, seats);
  return {
    '@Id': confirmation,
    ProductInfo: {
      '@ProductId': String(product.id),
      '@ProductType': typeName(product),
      '@ProductName': product.name,
      '@EventDate': item.start,
      '@EventEndDate': switches.zoned ? withOffset(end) : end,
    },
    ...(tickets.length && { TicketingInfo: { Tickets: { Ticket: tickets } } }),
    CancellationInfo: {
      Terms: {
        Term: {
          '@Type': 'CANCELLATION_POLICY',
          $: product.terms?.CANCELLATION_POLICY ?? 'Changes and refunds end a day before the start.',
        },
      },
    },
  };
};

const typeName = ({ type }: Product) =>
  type === 'AIR_HOTEL' ? 'Air/Hotel Package' : type.charAt(0) + type.slice(1).toLowerCase();
