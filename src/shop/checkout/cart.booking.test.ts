import { PAYMENT_TYPES, type PaymentType } from '@/api/api.constants';
import { overwriteFormValues, updateFormFieldValue } from '@/core/forms/forms.actions';
import { billingForm, guestInfoForm } from '@/core/forms/forms.selectors';
import { finalizePayPalBooking } from '@/experiments/snippets/extras/cart/cartPayments.flows';
import { CONSTANTS } from '@/shop/cart/cart.constants';
import { applyGiftCard, applyPromoCode } from '@/shop/cart/cart.payments';
import { cartIdSelector } from '@/shop/cart/cart.selectors';
import { addToCart, removeFromCart } from '@/shop/cart/cart.write';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';
import { wasBooked } from '@/shop/cart/unconfirmedBooking';
import { type CheckoutItem, openCheckout } from '@/testing/openCheckout';
import { bookCart } from './cart.booking';
import { setPaymentType } from './cart.checkout';

const { controls } = sandbox;

const card = {
  email: 'ann@example.com',
  ccFirstName: 'Ann',
  ccLastName: 'Okafor',
  ccNumber: '4111 1111 1111 1111',
  ccExpMo: '3',
  ccExpYear: '2031',
  ccCvv: '123',
  ccPostalCode: '93509',
  ccCountry: 'US',
};

const names = {
  'OrderItem[0].x.AdultGuest[0].FirstName': 'Bo',
  'OrderItem[0].x.AdultGuest[0].LastName': 'Lind',
};

const namesOfSecond = {
  'OrderItem[1].x.AdultGuest[0].FirstName': 'Cy',
  'OrderItem[1].x.AdultGuest[0].LastName': 'Lind',
};

const confirmation = { type: 'CONFIRMED' };

const tickets = { sku: 1021, qty: 2, start: '2027-03-06T20:00:00' };

/** Two tickets for $84.95 in all, with their traveler and a card filled in. */
const atPayment = async (billing: object = card, ...items: CheckoutItem[]) => {
  controls.change(['skus', 1021], { price: 37, fee: 4 });
  const shop = await openCheckout(items.length > 0 ? items : [tickets], { ...billing });
  const { dispatch, getState, read } = shop;
  dispatch(overwriteFormValues(guestInfoForm, names));

  const payWith = async (number: string) => {
    dispatch(updateFormFieldValue(billingForm, 'giftCard', number));
    await dispatch(applyGiftCard('giftCard'));
  };
  /** A press on "Place Order". Gives what the shopper then has. */
  const press = async (nonce?: string) => {
    const showConfirmation = jest.fn(() => confirmation);
    await dispatch(bookCart({ confUrl: showConfirmation, noncePayload: nonce ? { nonce } : undefined }));
    const { cart } = getState();
    return showConfirmation.mock.calls.length > 0 ? 'confirmed' : (cart.errors?.[0]?.code ?? cart.status);
  };
  return { ...shop, press, payWith, due: () => read(balanceDue) };
};

/** What each booking was to be paid with, gift cards included. */
const paid = () =>
  controls.requests('requestBooking').map(({ body }) => {
    const { Payments } = Object(Object(body).BookingRequest);
    return Object(Payments)
      .Payment?.map((payment: Record<string, { ChargeAmount: number }>) =>
        Object.entries(payment).map(([kind, { ChargeAmount }]) => `${kind} ${ChargeAmount}`),
      )
      .join(', ');
  });

test.each<[PaymentType, string | undefined, string[], string | undefined]>([
  [PAYMENT_TYPES.CREDIT_CARD, undefined, [], 'CreditCard 84.95'],
  [PAYMENT_TYPES.CREDIT_CARD, undefined, ['6000000000000050'], 'CreditCard 34.95, GiftCard 50'],
  [PAYMENT_TYPES.GOOGLE_PAY, 'open', ['6000000000000020'], 'GooglePayNonce 64.95, GiftCard 20'],
  [PAYMENT_TYPES.APPLE_PAY, 'open', [], 'ApplePayNonce 84.95'],
  [PAYMENT_TYPES.PAYPAL_BRAINTREE, 'open', [], 'PayPalNonce 84.95'],
  [PAYMENT_TYPES.PAYPAL, undefined, ['6000000000001000'], 'GiftCard 84.95'],
])('pays with %s exactly what is due', async (paymentType, nonce, giftCards, payments) => {
  const { dispatch, getState, read, press, payWith } = await atPayment();
  controls.change(['paymentTokens'], ['open']);
  for (const number of giftCards) await payWith(number);
  await dispatch(setPaymentType(paymentType));

  expect(await press(nonce)).toBe('confirmed');
  expect(paid()).toEqual([payments]);
  expect([read(guestInfoForm).values, read(billingForm).values]).toEqual([{}, {}]);
  const { confirmation: booked, cart } = getState();
  expect(booked.Order?.['@ConfirmationNumber']).toBe(cart['@ConfirmationNumber']);
  expect(JSON.stringify(booked)).not.toContain('4111111111111111');
});

test('an order that gift cards pay for is billed to the first traveler', async () => {
  const { press, payWith } = await atPayment({ email: 'ann@example.com' });
  await payWith('6000000000001000');
  expect(await press()).toBe('confirmed');
  expect(controls.requests('requestBooking')).toMatchObject([
    { body: { BookingRequest: { BillingInfo: { FirstName: 'Bo', LastName: 'Lind' } } } },
  ]);
});

test('a way to pay that the app does not know books nothing', async () => {
  const { dispatch, press } = await atPayment();
  dispatch({ type: CONSTANTS.SET_PAYMENT_TYPE, payload: 'COINS' });
  expect(await press()).toBe('validated');
  expect(controls.requests('requestBooking')).toEqual([]);
});

type Fault = Parameters<typeof controls.addFault>[0];

test.each<[string, Fault, first: string, isBooked: boolean, second: string]>([
  [
    'is declined',
    { call: 'requestBooking', errors: [{ code: '020', text: 'Declined' }] },
    '020-overridden',
    false,
    'confirmed',
  ],
  ['never arrives', { call: 'requestBooking', hangUp: true }, 'error', false, 'confirmed'],
  ['is done, but its response is lost', { call: 'requestBooking', loseResponse: true }, 'error', true, '303'],
  [
    'is done, but its response is empty',
    { call: 'requestBooking', merge: { BookingResponse: { Order: null } } },
    'error',
    true,
    '303',
  ],
  [
    'is done, but its response has an error beside the number',
    { call: 'requestBooking', merge: { BookingResponse: { Errors: { Error: { '@Code': '100', $: 'No mail' } } } } },
    'error',
    true,
    '303',
  ],
  [
    'is not reached, since validation fails',
    { call: 'requestOrderValidation', status: 503 },
    '400',
    false,
    'confirmed',
  ],
])('when the booking %s, the next press does not pay twice', async (_, fault, first, isBooked, second) => {
  const { read, press } = await atPayment();
  controls.addFault(fault);
  expect(await press()).toBe(first);
  expect(read(billingForm).values).toEqual(card);
  expect(await wasBooked(read(cartIdSelector))).toBe(isBooked);
  expect(await press()).toBe(second);
  expect(controls.ordersBooked()).toBe(1);
});

const more = { skuQuantities: [{ sku: { '@ItemId': '1041.202705012100.2.3f9a' }, qty: 2 }], updateQuantities: false };

test('after a booking whose response was lost, the shopper hears of it before other tickets are bought without the first ones', async () => {
  const { dispatch, press, due } = await atPayment();
  controls.addFault({ call: 'requestBooking', loseResponse: true });
  await press();
  // The first time, the shopper only learns that the others are paid.
  expect(await dispatch(addToCart(more))).toMatchObject({ error: true });
  await dispatch(addToCart(more));
  expect(due()).toBe(102.95);
  expect(await press()).toBe('confirmed');
  expect(paid()).toEqual(['CreditCard 84.95', 'CreditCard 102.95']);
});

const second = { sku: 1041, qty: 2, start: '2027-05-01T21:00:00' };
const removeFirst = removeFromCart({ cartIndices: [0], shouldUseIndices: true });

test.each<[string, ReturnType<typeof addToCart> | typeof removeFirst]>([
  ['to add tickets', addToCart(more)],
  ['to remove some', removeFirst],
])('after an attempt %s whose response was lost, what the screen shows is paid', async (_, change) => {
  const { dispatch, press } = await atPayment(card, tickets, second);
  dispatch(overwriteFormValues(guestInfoForm, { ...names, ...namesOfSecond }));
  controls.addFault({ call: 'requestCreateOrder', loseResponse: true });
  await dispatch(change);
  expect([await press(), paid()]).toEqual(['confirmed', ['CreditCard 184.95']]);
});

test('when an earlier change comes through late, one press is refused and shows what is left, and the next pays that', async () => {
  const { cartId, press, due } = await atPayment(card, tickets, second);
  controls.fillCart({ cartId, items: [tickets] });
  expect([await press(), due(), await press()]).toEqual(['error', 84.95, 'confirmed']);
});

test.each([
  ['cannot be reached', { hangUp: true }],
  ['is out of order', { status: 503 }],
])('nobody knows whether a cart was booked while the service %s', async (_, fault) => {
  const { cartId } = await atPayment();
  controls.addFault({ call: 'requestOrder', ...fault });
  await expect(wasBooked(cartId)).rejects.toThrow();
});

test('two presses book once', async () => {
  const { press } = await atPayment();
  controls.addFault({ call: 'requestOrderValidation', delayMs: 40 });
  expect((await Promise.all([press(), press()])).filter((outcome) => outcome === 'confirmed')).toHaveLength(1);
  expect(controls.ordersBooked()).toBe(1);
});

test('a press during the booking sends nothing, though another request has failed meanwhile', async () => {
  const { press, payWith } = await atPayment();
  const respond = controls.holdBack({ call: 'requestBooking' });
  const first = press();
  await controls.arrival('requestBooking');
  await payWith('12');
  await press();
  respond();
  expect(await first).toBe('confirmed');
  expect(controls.requests('requestOrderValidation')).toHaveLength(1);
});

test.each<[string, (shop: Awaited<ReturnType<typeof atPayment>>) => Promise<unknown>, number[], string]>([
  [
    'its promo code has ended',
    async ({ dispatch }) => {
      await dispatch(applyPromoCode('SAVE'));
      controls.change(['promos', 'SAVE'], { dollars: 0 });
    },
    [74.95, 84.95],
    'CreditCard 84.95',
  ],
  [
    'its promo code has ended, though a gift card pays for all',
    async ({ dispatch, payWith }) => {
      await dispatch(applyPromoCode('SAVE'));
      await payWith('6000000000001000');
      controls.change(['promos', 'SAVE'], { dollars: 0 });
    },
    [0, 0],
    'GiftCard 84.95',
  ],
  [
    'its tickets cost more',
    async () => controls.change(['skus', 1021], { price: 40 }),
    [84.95, 90.95],
    'CreditCard 90.95',
  ],
])(
  'an order that is dearer, since %s, is paid by the press that shows the new sum',
  async (_, raise, sums, payment) => {
    const shop = await atPayment();
    await raise(shop);
    const dueBefore = shop.due();
    expect(await shop.press()).toBe('204');
    expect([paid(), dueBefore, shop.due()]).toEqual([[], ...sums]);
    expect(await shop.press()).toBe('confirmed');
    expect(paid()).toEqual([payment]);
  },
);

test('a gift card that was spent elsewhere is named, and pays what it has left', async () => {
  const { getState, press, payWith, due } = await atPayment();
  for (const number of ['6000000000000020', '6000000000000050']) await payWith(number);
  controls.change(['giftCards', '6000000000000050'], 5);
  await press();
  expect(getState().cart.errors?.[0]?.messageDef.defaultMessage).toContain('ending in 0050');
  expect(due()).toBe(59.95);
  await press();
  expect(paid()).toEqual(['CreditCard 14.95, GiftCard 20, GiftCard 50', 'CreditCard 59.95, GiftCard 20, GiftCard 5']);
});

test('a name in two rooms stops one press, and the account that is wanted is made once the order is accepted', async () => {
  const { dispatch, press } = await atPayment(card, { sku: 2011, qty: 2, start: '2027-03-06T00:00:00' });
  const inRooms = Object.entries(names).flatMap(([key, name]) =>
    ['1', '2'].map((room) => [key.replace('x', room), name]),
  );
  const typed = { ...Object.fromEntries(inRooms), signupCheckOut: true, password: 'sandbox-pass-2' };
  dispatch(overwriteFormValues(guestInfoForm, typed));
  controls.addFault({ call: 'requestOrderValidation', errors: [{ code: '1', text: 'Not today' }] });
  expect([await press(), await press(), await press()]).toEqual(['error', '1', 'confirmed']);
  const calls = controls.requests().map(({ call }) => call);
  expect(calls.slice(calls.indexOf('requestOrderValidation'))).toEqual([
    'requestOrderValidation',
    'requestOrderValidation',
    'RegisterProfileRequest',
    'requestBooking',
  ]);
});

test('PayPal pays once the shopper has come back with its approval', async () => {
  const { dispatch, getState, press } = await atPayment();
  await dispatch(setPaymentType(PAYMENT_TYPES.PAYPAL));
  await press();
  const { PaymentToken = '' } = getState().cart.PayPal ?? {};
  expect([getState().cart.status, getState().ui.externalNav.location]).toEqual([
    'processing_payment',
    expect.stringContaining(PaymentToken),
  ]);
  await dispatch(finalizePayPalBooking('continue', 'another', '/billing'));
  expect([paid(), getState().cart.PayPal?.status]).toEqual([[], 'cancelled']);

  await press();
  await dispatch(finalizePayPalBooking('continue', getState().cart.PayPal?.PaymentToken ?? '', '/billing'));
  expect([paid(), getState().cart.status]).toEqual([['PayPal 84.95'], 'booked']);
});
