import { subtract } from '@/core/util/money';
import {
  bookOrder,
  createOrder,
  createOrderWithExistingItems,
  getProductDetails,
  getProductSkus,
  getSearchResults,
  getSeatAssignment,
  getSeatAvailability,
  getUserProfile,
  getUserProfileOrders,
  loginWithCreds,
  requestGiftCardInfo,
  updateItemQuantity,
  validateOrder,
} from './dromethApi';
import type { Order } from './types/orders';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

/** What a good response can still lack. */
const found = <Value>(value: Value | undefined, name: string): Value => {
  if (value === undefined) throw new Error(`No ${name}`);
  return value;
};

const fillInNames = (cart: Order) => {
  const guests = cart.OrderItems?.OrderItem?.flatMap((item) => item.BookingDetails?.Guests?.AdultGuest ?? []);
  for (const guest of guests ?? []) Object.assign(guest, { FirstName: 'Ann', LastName: 'Okafor' });
};

/** From a look at tonight's shows to the order in the shopper's account, one call after another. */
const buyTwoSeats = async () => {
  const tonight = { startDate: '2027-03-05', endDate: '2027-03-05', noCache: true };
  const shows = await getSearchResults({ ...tonight, productType: 'SHOW' });
  const { ProductId: productId } = found(
    shows.orderItems?.find(({ ProductName }) => ProductName === 'Paper Comet'),
    'show',
  );
  const { orderItems: performances } = await getProductDetails({ ...tonight, productId }, 'SHOW');
  const { StartDate: start } = found(performances?.[0], 'performance');
  const evening = { startDateTime: start, endDateTime: start, noCache: true };
  const { orderItems: skus } = await getProductSkus({ ...evening, productId, ignoreAggregate: true });
  const { '@ItemId': oneTicket } = found(skus?.[0], 'ticket type');

  const [quantity] = await updateItemQuantity({ items: [{ ItemId: oneTicket, Quantity: 2 }] });
  const tickets = found(quantity?.UpdateItemQuantityResponse?.OrderItem, 'tickets');
  const { '@ItemId': ItemId, '@EquivalencyKey': ticketType = '' } = tickets;
  const plan = await getSeatAvailability({ skus: [{ ItemId }] });
  const SeatId = found(plan.ticketTypes?.[ticketType]?.availableSeats, 'free seats').slice(0, 2);
  const { ticketTypes } = await getSeatAssignment({ skus: [{ ItemId, SeatId }] });
  const { assignedSeats, errors } = found(ticketTypes?.[ticketType], 'seats');
  if (errors) throw Object.assign(new Error('Seats refused'), { errors });
  expect(assignedSeats).toEqual(SeatId);

  const cart = await createOrder({ skuQuantities: [{ sku: tickets, qty: 2 }] });
  const { '@CartId': cartId, OrderItems } = cart;
  const reduced = await createOrderWithExistingItems({
    cartId,
    orderItems: OrderItems?.OrderItem ?? [],
    promoCode: 'save',
  });
  const { GiftCard } = await requestGiftCardInfo({ GiftCardNumber: '6000000000000050' });
  fillInNames(reduced);
  const order = await validateOrder(reduced);

  const { AccessToken } = await loginWithCreds('ann@example.com', 'sandbox-pass-1');
  const { PaymentOptions } = await getUserProfile(AccessToken);
  const storedCard = PaymentOptions?.PaymentOption?.find((card) => card['@IsDefault'] === 'true');
  const Payment = [
    { CreditCard: { StoredPaymentId: storedCard?.['@Id'], ChargeAmount: subtract(order.Total, GiftCard?.Balance) } },
    { GiftCard: { GiftCardNumber: GiftCard?.Number, ChargeAmount: GiftCard?.Balance } },
  ];
  const shopper = { '@Status': 'LOGGED_IN', Identity: { '@IdentityToken': AccessToken } } as const;
  const payer = { FirstName: 'Ann', LastName: 'Okafor', Email: 'ann@example.com' };
  const booked = await bookOrder(payer, { Payment }, shopper, order);
  const number = booked.Order?.['@ConfirmationNumber'];

  const history = await getUserProfileOrders(AccessToken);
  return {
    saved: subtract(cart.Total, order.Total),
    payments: booked.Payments?.Payment,
    kept: found(
      history?.find((kept) => kept['@ConfirmationNumber'] === number),
      'order in the account',
    ),
  };
};

const bookings = () => Object.keys(Object(controls.read(['orders']))).filter((number) => number.startsWith('A'));

const purchase = {
  saved: 10,
  payments: [
    { CreditCard: { CCNumber: '4444', ChargeAmount: 77.95 }, PaymentDate: '2027-03-05T10:00:00' },
    { GiftCard: { ChargeAmount: 50 } },
  ],
  kept: {
    '@Total': '127.95',
    OrderItems: {
      OrderItem: [
        {
          ProductInfo: { '@ProductName': 'Paper Comet', '@EventDate': '2027-03-05T19:30:00' },
          TicketingInfo: { Tickets: { Ticket: [{ Seat: {} }, { Seat: {} }] } },
        },
      ],
    },
  },
};

test('a shopper buys two seats', async () => {
  expect(await buyTwoSeats()).toMatchObject(purchase);
  expect(bookings()).toEqual(['A00001']);
});

/** How each call of the journey ends when the service responds badly. */
const refused = { message: 'API response has errors.', errors: [{ code: '100' }] };
const noResponse = { message: 'API response has errors.', errors: [{ code: -1 }] };
const call = { refused, broken: { name: 'SyntaxError' }, empty: noResponse };
const search = (missing: string) => ({ ...call, empty: { message: missing } });
const seatCall = (missing: string) => ({ ...search(missing), refused: { message: missing } });
const soapCall = { ...call, broken: noResponse };

const calls: [string, number, Record<keyof typeof call, object>][] = [
  ['requestSearch', 0, search('No show')],
  ['requestSearch', 1, search('No performance')],
  ['requestSearch', 2, search('No ticket type')],
  ['updateItemQuantity', 0, seatCall('No tickets')],
  ['requestSeatAvailability', 0, seatCall('No free seats')],
  ['requestSeatAssignment', 0, seatCall('No seats')],
  ['requestCreateOrder', 0, call],
  ['requestCreateOrder', 1, call],
  ['requestGiftCardInfo', 0, call],
  ['requestOrderValidation', 0, call],
  ['LoginRequest', 0, soapCall],
  ['GetUserProfileRequest', 0, soapCall],
  ['requestBooking', 0, { ...call, empty: { errors: [{ messageDef: { id: 'cart.general' } }] } }],
  ['GetOrdersRequest', 0, soapCall],
];

describe.each(calls)('%s, %i of its kind before it,', (name, skip, ends) => {
  test.each([
    ['is refused', { errors: [{ code: '100', text: 'Not today' }] }, ends.refused],
    ['gives an error page', { status: 500, raw: '<html>' }, { httpResponseCode: 500 }],
    ['is cut off', { hangUp: true }, { message: 'Failed to fetch' }],
    ['gives half a response', { raw: '{"Order":{"Total":1' }, ends.broken],
    ['gives an empty response', { raw: '{}' }, ends.empty],
  ])('%s: the purchase ends there', async (_, fault, expected) => {
    controls.addFault({ call: name, skip, ...fault });
    await expect(buyTwoSeats()).rejects.toMatchObject(expected);
    expect(bookings()).toEqual(name === 'GetOrdersRequest' ? ['A00001'] : []);
  });

  test('responds late: the purchase is the same', async () => {
    controls.addFault({ call: name, skip, delayMs: 50 });
    expect(await buyTwoSeats()).toMatchObject(purchase);
  });
});
