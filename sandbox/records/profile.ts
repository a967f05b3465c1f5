import { readItemId, type Item } from '../ids';
import type { JsonRecord } from '../json';
import type { Account, BookedOrder, Product, State } from '../state';
import { addMinutes, withOffset, type CityTime } from '../time';
import { ticketRecords } from './tickets';

/** Every value of a SOAP answer is text. */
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

/** The app takes an end that equals the start for a ticket that is good all day. */
const endOf = ({ untimed, minutes = 90 }: Product, { start, end }: Item): CityTime =>
  end ?? (untimed ? start : addMinutes(start, minutes));

/** An order of the shopper's history. */
export const profileOrder = (order: BookedOrder, state: State, host: string): JsonRecord => ({
  '@Id': order.confirmation,
  '@ConfirmationNumber': order.confirmation,
  '@OrderDate': order.ordered,
  '@Total': String(order.total),
  Status: { '@StatusCode': order.status },
  OrderItems: {
    OrderItem: order.items.flatMap(({ itemId, confirmation, seats }) => {
      const item = readItemId(itemId);
      const sku = item && state.skus[item.sku];
      const product = sku && state.products[sku.productId];
      if (!product) return [];
      const end = endOf(product, item);
      const cancellation = product.terms?.find(({ code }) => code === 'CANCELLATION_POLICY')?.text;
      const tickets = ticketRecords(sku, item.quantity, confirmation, host, seats);
      return [
        {
          '@Id': confirmation,
          ProductInfo: {
            '@ProductId': String(product.id),
            '@ProductType': product.type.charAt(0) + product.type.slice(1).toLowerCase(),
            '@ProductName': product.name,
            '@EventDate': item.start,
            '@EventEndDate': state.switches.zoned ? withOffset(end) : end,
          },
          ...(tickets.length && { TicketingInfo: { Tickets: { Ticket: tickets } } }),
          CancellationInfo: {
            Terms: {
              Term: {
                '@Type': 'CANCELLATION_POLICY',
                $: cancellation ?? 'Changes and refunds end a day before the start.',
              },
            },
          },
        },
      ];
    }),
  },
});
