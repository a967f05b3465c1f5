import type { OrderItem } from '../types/orderItems';
import type { Order } from '../types/orders';
import {
  bookOrder,
  createOrder,
  createOrderWithExistingItems,
  getGiftCards,
  loadCart,
  requestGiftCardInfo,
  requestPaymentToken,
  requestPayPalToken,
  validateOrder,
} from './orders';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

/** Two tickets without seats. */
const tickets: OrderItem = { '@ItemId': '1041.202705012100.2.3f9a', Availability: [{ Quantity: 1, Price: 45 }] };
const createCart = () => createOrder({ skuQuantities: [{ sku: tickets, qty: 2 }] });

const withNames = (cart: Order): Order => {
  for (const { BookingDetails } of cart.OrderItems?.OrderItem ?? []) {
    for (const guest of BookingDetails?.Guests?.AdultGuest ?? []) {
      Object.assign(guest, { FirstName: 'Ann', LastName: 'Okafor' });
    }
  }
  return cart;
};

const card = { CCNumber: '4111111111111111', CVN: '123', ExpirationMonth: 4, ExpirationYear: 2031 };
const payer = { FirstName: 'Ann', LastName: 'Okafor', Email: 'ann@example.com' };
const book = (cart: Order) =>
  bookOrder(payer, { Payment: [{ CreditCard: { ...card, ChargeAmount: cart.Total } }] }, undefined, cart);

test('a cart is filled, checked and booked; the card comes back cut', async () => {
  const cart = withNames(await createCart());
  const validated = await validateOrder({ ...cart, PromoCodes: {}, Fees: { Fee: [] } });
  expect(controls.requests('requestOrderValidation')[0]?.body).toEqual({
    ValidateOrderRequest: {
      ClientInfo: expect.anything(),
      Order: { '@CartId': cart['@CartId'], OrderItems: cart.OrderItems, Total: cart.Total, Fees: undefined },
    },
  });
  const { Order, Payments } = await book(validated);
  expect(Order).toMatchObject({ '@ConfirmationNumber': 'A00001', Total: cart.Total });
  expect(Payments?.Payment?.[0]?.CreditCard).toMatchObject({ CCNumber: '1111', ChargeAmount: cart.Total });
  expect(JSON.stringify(Payments)).not.toContain('CVN');
  await expect(loadCart(cart['@CartId'])).rejects.toMatchObject({ errors: [{ code: '303' }] });
});

test('an order that costs nothing is booked without payments', async () => {
  const cart = await createCart();
  const response = { BookingResponse: { Order: { '@ConfirmationNumber': 'A1' } } };
  controls.addFault({ call: 'requestBooking', raw: JSON.stringify(response) });
  expect(await bookOrder({}, { Payment: [] }, undefined, cart)).toEqual({
    Order: { '@ConfirmationNumber': 'A1' },
    Payments: { Payment: [] },
  });
  expect(controls.requests('requestBooking')[0]?.body).not.toHaveProperty('BookingRequest.Payments');
});

const callUs = { messageDef: { id: 'cart.general', defaultMessage: expect.stringContaining('Please call us') } };

test.each([
  ['is refused with a reason', { errors: [{ code: '020', text: 'Declined' }] }, { errors: [{ code: '020' }] }],
  ['is out of order', { status: 500 }, { errors: [callUs], httpResponseCode: 500 }],
  ['hangs up', { hangUp: true }, { message: 'Failed to fetch', errors: [callUs] }],
  ['sends a page', { raw: '<html>' }, { name: 'SyntaxError', errors: [callUs] }],
  ['says nothing', { raw: '{}' }, { message: 'API response has errors.', errors: [callUs] }],
  ['names no order', { raw: '{"BookingResponse":{}}' }, { errors: [callUs] }],
  ['confirms nothing', { raw: '{"BookingResponse":{"Order":{"Total":5}}}' }, { errors: [callUs] }],
])('nothing counts as booked when the service %s', async (_, fault, expected) => {
  const cart = withNames(await createCart());
  controls.addFault({ call: 'requestBooking', ...fault });
  await expect(book(cart)).rejects.toMatchObject(expected);
});

test('a booking is waited for two minutes', async () => {
  const cart = withNames(await createCart());
  controls.addFault({ call: 'requestBooking', delayMs: 100 });
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const booked = book(cart);
  jest.advanceTimersByTime(119_000);
  jest.useRealTimers();
  expect(await booked).toHaveProperty('Order.@ConfirmationNumber');
});

const payPal = {
  BuyerEmail: 'a@example.com',
  Amount: 5,
  ReturnUrl: 'https://a.example',
  CancelUrl: 'https://b.example',
};

test.each<[string, () => Promise<unknown>]>([
  ['requestCreateOrder', createCart],
  ['requestOrder', () => loadCart('A1')],
  ['requestOrderValidation', () => validateOrder({ '@CartId': 'A1', OrderItems: { OrderItem: [tickets] } })],
  ['requestPayPalPaymentToken', () => requestPayPalToken(payPal)],
  ['requestPaymentToken', requestPaymentToken],
  ['requestGiftCardInfo', () => requestGiftCardInfo({ GiftCardNumber: '6000000000000050' })],
])('an empty response to %s is a failure', async (call, request) => {
  for (const raw of ['{}', 'null']) {
    controls.addFault({ call, raw });
    await expect(request()).rejects.toMatchObject({ message: 'API response has errors.', errors: [{ code: -1 }] });
  }
});

test('a loaded cart that has become dearer comes with the error', async () => {
  const show: OrderItem = { '@ItemId': '1071.202703051900.1.3f9a' };
  const { '@CartId': id, Total = 0 } = await createOrderWithExistingItems({ orderItems: [show], promoCode: 'save' });
  await expect(loadCart(id)).rejects.toMatchObject({
    errors: [{ code: '201' }],
    newCart: { Total: Total + 12.5, OrderItems: { OrderItem: [{ BookingDetails: { Guests: { AdultGuest: [{}] } } }] } },
  });
  expect(await loadCart(id)).toMatchObject({ Total: Total + 12.5 });
  expect(await loadCart(undefined)).toEqual({ '@CartId': null, OrderItems: null });
});

test('a validation can hand on what is wrong with the order, but not a response without one', async () => {
  const order = { '@CartId': 'A1', OrderItems: { OrderItem: [tickets] } };
  const refuse = (response: object) =>
    controls.addFault({ call: 'requestOrderValidation', raw: JSON.stringify({ ValidateOrderResponse: response }) });
  const Errors = { Error: [{ '@Code': '101', $: 'No name' }] };
  const leniently = () => validateOrder(order, { shouldValidateOrderResponse: false });
  refuse({ Errors, Order: order });
  expect(await leniently()).toEqual(order);
  refuse({ Errors });
  await expect(leniently()).rejects.toMatchObject({ errors: [{ code: '101' }] });
});

test.each([
  ['no response', { hangUp: true }, { code: 'none' }],
  ['an empty response', { status: 502, raw: '' }, { code: 502, systemMessage: 'Response code: 502' }],
  ['errors of the service', { status: 500 }, { code: '400' }],
])('a PayPal token that is refused with %s has a text for the shopper', async (_, fault, expected) => {
  controls.addFault({ call: 'requestPayPalPaymentToken', ...fault });
  await expect(requestPayPalToken(payPal)).rejects.toMatchObject({ errors: [expected] });
});

test('gift cards are listed, and a known one tells its balance', async () => {
  expect(await getGiftCards()).toMatchObject({ skus: [{ price: 25 }, { price: 50 }, {}, {}] });
  const GiftCardNumber = '6000000000000050';
  expect(await requestGiftCardInfo({ GiftCardNumber })).toEqual({ GiftCard: { Number: GiftCardNumber, Balance: 50 } });
});
