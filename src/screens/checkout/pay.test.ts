import { waitFor } from '@testing-library/react-native';
import { PAYMENT_TYPES, type PaymentType } from '@/api/api.constants';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import { guestInfoForm, travelInsuranceForm } from '@/core/forms/forms.selectors';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { MILLIS_IN } from '@/core/util/time';
import * as alerts from '@/platform/alert';
import type { SheetOptions, SheetResult } from '@/platform/payments';
import { addTime } from '@/screens/shared/cart/addTime';
import { loginWithCreds } from '@/shop/account/myAccount.actions';
import { storePasswordInKeychain } from '@/shop/account/myAccount.secureStorage';
import { accessToken } from '@/shop/account/myAccount.selectors';
import { createCartCloneForValidation } from '@/shop/cart/cart.orderBuilder';
import { giftCardLookedUp } from '@/shop/cart/cart.payments';
import { cartItemsSelector, cartItemsSkuQuantitiesSelector } from '@/shop/cart/cart.selectors';
import { createCart, repriceCart, updateCartToMatchStore } from '@/shop/cart/cart.write';
import { runAlone } from '@/shop/cart/oneAtATime';
import { setPaymentType } from '@/shop/checkout/cart.checkout';
import { hurry } from '@/testing/hurry';
import { card as typedCard, type CheckoutItem, namesFor, openCheckout } from '@/testing/openCheckout';
import { pay } from './pay';

const { controls } = sandbox;

/** What the shopper does with a payment sheet. */
const mockSheet = jest.fn<Promise<SheetResult>, [SheetOptions]>();

jest.mock('@/platform/nativePart', () => {
  const sheet = (options: SheetOptions) => mockSheet(options);
  return { nativePart: () => ({ showPaypal: sheet, showApplePay: sheet, showGooglePay: sheet }) };
});

const card = { ...typedCard, ccPostalCode: '93509', ccCountry: 'US' };

const tickets: CheckoutItem = { sku: 1021, qty: 2, start: '2027-03-06T20:00:00' };

const atPayment = async (type: PaymentType = PAYMENT_TYPES.CREDIT_CARD, ...items: CheckoutItem[]) => {
  const shop = await openCheckout(items.length > 0 ? items : [tickets], card);
  const travelers = { 'OrderItem[0].x.AdultGuest[0].FirstName': 'Bo', 'OrderItem[0].x.AdultGuest[0].LastName': 'Lind' };
  shop.dispatch(overwriteFormValues(guestInfoForm, travelers));
  await shop.dispatch(setPaymentType(type));
  const complete = jest.fn();
  return {
    ...shop,
    complete,
    press: () => runAlone(() => shop.dispatch(pay(complete))),
    /** What the screen in front tells. */
    message: () => {
      const { status, errors } = shop.getState().cart;
      return status === 'error' ? (errors?.[0]?.messageDef.defaultMessage ?? '') : status;
    },
  };
};

hurry();

const notFound = "We can't find your order yet. Check your e-mail before you pay again.";
const alreadyBooked = expect.stringContaining("You've already booked");

test.each<[string, Parameters<typeof controls.addFault>[0], unknown]>([
  [
    'is declined',
    { call: 'requestBooking', errors: [{ code: '020', text: 'No' }] },
    expect.stringContaining('zip code'),
  ],
  ['never arrives', { call: 'requestBooking', hangUp: true }, notFound],
  ['goes on when the connection breaks', { call: 'requestBooking', loseResponse: true, workMs: 100 }, alreadyBooked],
  ['goes on when a gateway gives up', { call: 'requestBooking', loseResponse: 504, workMs: 100 }, alreadyBooked],
  ['is done, though its response is lost', { call: 'requestBooking', loseResponse: true }, alreadyBooked],
  ['has no connection before it', { call: 'requestOrderValidation', hangUp: true }, ''],
])('tells what became of a booking that %s', async (_, fault, told) => {
  const { press, message, complete } = await atPayment();
  controls.addFault(fault);
  await press();
  expect(message()).toEqual(told);
  expect(complete).not.toHaveBeenCalled();
});

test.each([
  ['pays', undefined, 'booked', 2],
  ['tells that the order has turned up', 'A00009', alreadyBooked, 1],
])('after the warning the next press %s', async (_, booked, told, requests) => {
  const { press, message, cartId } = await atPayment();
  controls.addFault({ call: 'requestBooking', hangUp: true });
  await press();
  if (booked) controls.change(['carts', cartId, 'booked'], booked);
  await press();
  expect(message()).toEqual(told);
  expect(controls.requests('requestBooking')).toHaveLength(requests);
});

test.each([
  ['', undefined],
  [', also once it was declined itself', { call: 'requestBooking', errors: [{ code: '020', text: 'No' }] }],
])('what is bought after the warning is a new order, and not paid when the first turns up%s', async (_, fault) => {
  const { press, message, dispatch, read, cartId } = await atPayment();
  controls.addFault({ call: 'requestBooking', hangUp: true });
  await press();
  const skuQuantities = read(cartItemsSkuQuantitiesSelector);
  await dispatch(createCart({ cartId, skuQuantities, updateQuantities: false }));
  if (fault) {
    controls.addFault(fault);
    await press();
  }
  controls.change(['carts', cartId, 'booked'], 'A00009');
  const told: string[] = [];
  for (let presses = 0; presses < 2; presses++) {
    await press();
    told.push(`${message()} ${read(cartItemsSelector).length} ${controls.ordersBooked()}`);
  }
  expect(told).toEqual([expect.stringMatching(/^Your earlier order has gone through\. .* 1 1$/), 'booked 1 2']);
});

test('a new order is not paid while the first one may still come through', async () => {
  const { press, message, dispatch, cartId } = await atPayment();
  controls.addFault({ call: 'requestBooking', hangUp: true });
  await press();
  await dispatch(repriceCart('SAVE'));
  const asked = controls.requests('requestOrder').length;
  const pressed = press();
  await controls.arrival('requestOrder', asked + 1);
  controls.change(['carts', cartId, 'booked'], 'A00009');
  await pressed;
  expect([message(), controls.requests('requestBooking').length]).toEqual([
    expect.stringContaining('Your earlier order has gone through'),
    1,
  ]);
});

test('a change after the warning whose response is lost leaves the first order the one to be paid', async () => {
  const { press, dispatch, cartId } = await atPayment();
  controls.addFault({ call: 'requestBooking', hangUp: true });
  await press();
  controls.addFault({ call: 'requestCreateOrder', loseResponse: true });
  await dispatch(repriceCart('SAVE'));
  await press();
  expect(controls.read(['carts', cartId, 'booked'])).toBe('A00001');
});

test.each([
  ['is being booked', 0, 'A00009', alreadyBooked, 4, 0],
  ['was never booked', 0, undefined, notFound, 9, 1],
  ['was to be booked days ago', 3 * MILLIS_IN.d, undefined, notFound, 3, 1],
])(
  'after a restart, a cart that %s changes only once the shopper has heard of it',
  async (_, age, booked, told, asked, written) => {
    const { dispatch, message, cartId, read } = await atPayment();
    const unconfirmedBooking = { cartId, begunAt: Date.now() - age };
    dispatch({ type: STORAGE_LOAD, payload: { cart: { unconfirmedBooking } } });
    const held = dispatch(addTime(read(cartItemsSelector)[0]?.['@ItemId']));
    await controls.arrival('requestOrder', 3);
    if (booked) controls.change(['carts', cartId, 'booked'], booked);
    await held;
    expect([message(), controls.requests('requestOrder').length]).toEqual([told, asked]);
    expect(controls.requests('requestSeatRelock')).toHaveLength(0);
    await dispatch(updateCartToMatchStore());
    expect(controls.requests('requestCreateOrder')).toHaveLength(written);
  },
);

test('asks before it pays again while nobody knows whether the order was placed', async () => {
  const ask = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
  const { press, message } = await atPayment();
  controls.addFault({ call: 'requestBooking', loseResponse: true });
  controls.addFault({ call: 'requestOrder', hangUp: true, times: 100 });
  await press();
  await press();
  expect(ask).toHaveBeenCalledTimes(2);
  expect(message()).toBe('modified');
  expect(controls.requests('requestBooking')).toHaveLength(1);

  controls.clearFaults();
  ask.mock.calls[1]?.[2]?.find(({ text }) => text === 'Check now')?.onPress?.();
  await waitFor(() => expect(message()).toEqual(alreadyBooked));
  expect(controls.ordersBooked()).toBe(1);
});

test.each([
  ['goes into the account all the same', undefined, 'booked', 1],
  [
    'is not placed without it when that cannot be renewed',
    'LoginRequest',
    'Your session has expired or is invalid. Please sign in again.',
    0,
  ],
])('an order for a login that the service has ended %s', async (_, call, told, booked) => {
  const { press, message, dispatch, read } = await atPayment();
  await dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
  await storePasswordInKeychain('sandbox-pass-1');
  controls.change(['tokens', read(accessToken) ?? '', 'expires'], 0);
  const orders = () => controls.read(['accounts', 'ann@example.com', 'orders', 'length']);
  const before = Number(orders());
  if (call) controls.addFault({ call, hangUp: true });
  await press();
  expect([message(), orders()]).toEqual([told, before + booked]);
});

test.each([
  ['Not Now', 0],
  ['Order Anyway', 1],
])(
  'a shopper whose login cannot be renewed is asked before the order is placed without it: %s',
  async (answer, booked) => {
    const ask = jest.spyOn(alerts, 'alert');
    ask.mockImplementation((_, __, buttons) => buttons?.find(({ text }) => text === answer)?.onPress?.());
    const { press, dispatch } = await atPayment();
    await dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1'));
    await storePasswordInKeychain('sandbox-pass-1');
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + MILLIS_IN.y);
    controls.addFault({ call: 'LoginRequest', hangUp: true });
    await press();
    clock.mockRestore();
    expect(controls.ordersBooked()).toBe(booked);
  },
);

test.each<[string, PaymentType, (token: string) => SheetResult, number]>([
  ['pays with what it gives', PAYMENT_TYPES.PAYPAL_BRAINTREE, (token) => ({ nonce: `PayPalAccount-${token}` }), 1],
  ['pays nothing when it is cancelled', PAYMENT_TYPES.APPLE_PAY, () => ({ cancelled: true }), 0],
  ['pays nothing when it gives nothing', PAYMENT_TYPES.GOOGLE_PAY, () => ({ nonce: '' }), 0],
])('a payment sheet %s', async (_, type, used, booked) => {
  mockSheet.mockImplementation(async ({ token }) => used(token));
  const { press, complete } = await atPayment(type);
  await press();
  expect(controls.ordersBooked()).toBe(booked);
  expect(complete).toHaveBeenCalledTimes(booked);
});

test.each([
  // Their time has run out, and somebody else has bought one.
  ['seats are exchanged for others', ['seats'], { '101.202703061900': { 101011: 'sold' } }],
  ['something leaves the cart', ['skus', 8211], { refuse: '301' }],
])('when %s by the press itself, only the next one pays', async (_, path, change) => {
  const seats: CheckoutItem = { sku: 1011, qty: 2, start: '2027-03-06T19:00:00' };
  const poster: CheckoutItem = { sku: 8211, qty: 1, start: '2027-03-06T00:00:00' };
  const { press, dispatch } = await atPayment(PAYMENT_TYPES.CREDIT_CARD, seats, poster);
  controls.addFault({ call: 'requestCreateOrder', hangUp: true });
  await dispatch(repriceCart('SAVE'));
  controls.change(path, change);
  for (const booked of [0, 1]) {
    await press();
    expect(controls.ordersBooked()).toBe(booked);
  }
});

test.each<[string, { isInDoubt?: boolean; refuse?: string }, unknown, number]>([
  ['is begun anew, and paid by the next press', {}, 'A system error has occurred.', 1],
  ['is so also after a payment without a response', { isInDoubt: true }, 'A system error has occurred.', 1],
  ['and is sold out is told to be', { refuse: '301' }, expect.stringContaining('no longer available'), 0],
])('a cart that the service has forgotten %s', async (_, { isInDoubt = false, refuse }, told, booked) => {
  const { press, cartId, message } = await atPayment();
  if (isInDoubt) {
    controls.addFault({ call: 'requestBooking', hangUp: true });
    await press();
    expect(message()).toBe(notFound);
  }
  Reflect.deleteProperty(Object(controls.read(['carts'])), cartId);
  if (refuse) controls.change(['skus', 1021], { refuse });
  await press();
  expect([message(), controls.ordersBooked()]).toEqual([told, 0]);
  await press();
  expect(controls.ordersBooked()).toBe(booked);
});

test('a product that has left the catalogue does not go missing from the order without a word', async () => {
  const { press, message } = await atPayment(PAYMENT_TYPES.CREDIT_CARD, tickets, {
    sku: 8211,
    qty: 1,
    start: '2027-03-06T00:00:00',
  });
  Reflect.deleteProperty(Object(controls.read(['skus'])), 8211);
  await press();
  expect([message(), controls.ordersBooked()]).toEqual([expect.stringContaining('Your cart has changed'), 0]);
  // The service was asked about a line that it no longer has.
  controls.reset();
});

test('tickets that come back from the check in another order keep their names, also when the card is declined at first', async () => {
  const { press, message, dispatch, read, getState } = await atPayment(PAYMENT_TYPES.CREDIT_CARD, tickets, {
    ...tickets,
    sku: 1022,
  });
  dispatch(overwriteFormValues(guestInfoForm, namesFor(read(cartItemsSelector))));
  const { cart } = getState();
  const forms = { guestInfoForm: read(guestInfoForm), travelInsuranceForm: read(travelInsuranceForm) };
  const OrderItem = createCartCloneForValidation({ ...forms, cart }).OrderItems?.OrderItem?.toReversed();
  const response = { ValidateOrderResponse: { Order: { OrderItems: { OrderItem } } } };
  controls.addFault({ call: 'requestOrderValidation', merge: JSON.parse(JSON.stringify(response)) });
  controls.addFault({ call: 'requestBooking', errors: [{ code: '020', text: 'No' }] });
  await press();
  expect(message()).toMatch(/zip code/);
  await press();
  expect([message(), controls.ordersBooked()]).toEqual(['booked', 1]);
  const [first, second] = controls
    .requests('requestOrderValidation')
    .map(({ body }) => JSON.stringify(body).match(/Guest \d+|"1022"/g));
  expect(second).toEqual(first);
});

test("a wallet's declined payment says nothing of a card's zip code", async () => {
  mockSheet.mockResolvedValue({ nonce: 'declined' });
  const { press, message } = await atPayment(PAYMENT_TYPES.PAYPAL_BRAINTREE);
  await press();
  expect(message()).toMatch(/^Your payment was declined/);
});

test('after a gift card, a payment sheet asks for the rest alone', async () => {
  mockSheet.mockResolvedValue({ cancelled: true });
  const { press, dispatch, getState } = await atPayment(PAYMENT_TYPES.PAYPAL_BRAINTREE);
  await dispatch(giftCardLookedUp('6000000000000020'));
  await press();
  expect(mockSheet.mock.lastCall?.[0].amount).toBe(String((getState().cart.Total ?? 0) - 20));
});

test('tells when a payment sheet has failed', async () => {
  const tell = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
  const { press, message } = await atPayment(PAYMENT_TYPES.PAYPAL_BRAINTREE);
  controls.addFault({ call: 'requestPaymentToken', hangUp: true });
  await press();
  expect(tell).toHaveBeenCalledWith(expect.stringContaining('Paypal'));
  expect([message(), controls.ordersBooked()]).toEqual(['loaded', 0]);
});
