import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Dispatch } from '@/core/actionKit';
import { overwriteFormValues, updateFormFieldValue } from '@/core/forms/forms.actions';
import { billingForm, guestInfoForm } from '@/core/forms/forms.selectors';
import { MILLIS_IN } from '@/core/util/time';
import { delay } from '@/core/util/timing';
import { NavigationService } from '@/navigation/NavigationService';
import type { AnyRoute } from '@/navigation/toolkit';
import * as alerts from '@/platform/alert';
import { loadCart } from '@/shop/cart/cart.load';
import { applyGiftCard, applyPromoCode } from '@/shop/cart/cart.payments';
import { cartItemsSelector, cartItemsSkuQuantitiesSelector } from '@/shop/cart/cart.selectors';
import { addToCart, removeFromCart } from '@/shop/cart/cart.write';
import { roomInfoOf } from '@/shop/cart/lines/hotelItem.selectors';
import { getProductDetails } from '@/shop/product/productDetails.actions';
import { getFetchError } from '@/shop/product/productState.selectors';
import { card, type CheckoutItem, openCheckout } from '@/testing/openCheckout';
import { openPayment } from '@/testing/openPayment';
import { renderScreen } from '@/testing/renderScreen';
import { fillIn, findAndPress } from '@/testing/shopper';
import { Snackbar } from '@/ui';

const { controls } = sandbox;

const mockScan = jest.fn();

jest.mock('@/platform/nativePart', () => ({
  nativePart: (name: string) =>
    name === 'CardScanner' ? { canReadCards: () => true, preload() {}, scan: () => mockScan() } : {},
}));

const show: CheckoutItem = { sku: 1041, qty: 2, start: '2027-05-01T21:00:00' };
const seats: CheckoutItem = { sku: 1011, qty: 2, start: '2027-03-06T19:00:00' };
const stay: CheckoutItem = { sku: 2011, qty: 1, start: '2027-03-06T00:00:00', end: '2027-03-09T00:00:00' };
const wheel: CheckoutItem = { sku: 4011, qty: 2, start: '2027-03-06T00:00:00' };

const openReview = async (...items: CheckoutItem[]) => {
  const shop = await openCheckout(items, {});
  await renderScreen('Billing', {}, shop);
  return shop;
};

const typeCard = (dispatch: Dispatch) =>
  act(async () => dispatch(overwriteFormValues(billingForm, { ...card, ccPostalCode: '93501', ccCountry: 'US' })));

/** The button passes over presses until it could be read. */
const placeOrder = async () => {
  await act(() => delay(2000));
  await findAndPress('Place Order');
};

test('a ticket is bought by card', async () => {
  const { dispatch } = await openReview(wheel);
  await fillIn('Guest First Name', 'Ann');
  await fillIn('Guest Last Name', 'Okafor');
  await fillIn('Email Address', 'ann@example.com');
  await fillIn('Phone Number', '702 555 1234');
  await findAndPress('Go to Payment');
  await fillIn('Last Name', 'Okafor');
  await fillIn('Card Number', '4242424242424242');
  await fillIn('CVV', '123');
  await fillIn('Zip/Postal Code', '93501');
  await act(async () => {
    dispatch(updateFormFieldValue(billingForm, 'ccExpMo', '0'));
    dispatch(updateFormFieldValue(billingForm, 'ccExpYear', '2031'));
  });
  await placeOrder();
  await screen.findByText('Field is required.');
  // Phones stay in the field while the button is pressed.
  fireEvent.changeText(screen.getByLabelText('First Name'), 'Ann');
  await findAndPress('Place Order');
  await screen.findByText(/^Confirmation Number: \w+$/);
  const bookings = controls.requests('requestBooking');
  expect(bookings).toHaveLength(1);
  expect(bookings[0]?.body).toMatchObject({
    BookingRequest: {
      BillingInfo: {
        FirstName: 'Ann',
        LastName: 'Okafor',
        Email: 'ann@example.com',
        PhoneNumber: '702 555 1234',
        Address: { PostalCode: '93501', CountryCode: 'US' },
      },
    },
  });
  await screen.findByRole('button', { name: 'Continue Shopping' });
});

type Errors = Parameters<typeof controls.addFault>[0]['errors'];

test.each<[string, AnyRoute, Errors, RegExp]>([
  ['that it was declined', 'Home', [{ code: '020', text: 'Declined' }], /problem processing your credit card/],
  ['nothing before the confirmation', 'Cart', undefined, /^Confirmation Number: \w+$/],
])('whoever leaves while paying is told %s', async (_, elsewhere, errors, told) => {
  const { dispatch } = await openPayment(show);
  await typeCard(dispatch);
  const showMessage = jest.spyOn(Snackbar, 'show').mockClear();
  const respond = controls.holdBack({ call: 'requestBooking', errors });
  await placeOrder();
  await controls.arrival('requestBooking');
  await act(async () => NavigationService.navigate(elsewhere));
  respond();
  await screen.findByText(told);
  expect(showMessage).toHaveBeenCalledTimes(errors ? 1 : 0);
});

test('who presses "Back" while the order is being placed still sees its number', async () => {
  const { dispatch } = await openPayment(show);
  await typeCard(dispatch);
  await placeOrder();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  await screen.findByText(/^Confirmation Number: \w+$/);
  await findAndPress('Back');
  screen.getByText(/^Confirmation Number: \w+$/);
  clock.mockRestore();
});

test('a cart that turns out to be paid is given up', async () => {
  const shop = await openPayment(show);
  await typeCard(shop.dispatch);
  controls.addFault({ call: 'requestBooking', loseResponse: true });
  await placeOrder();
  await waitFor(() => expect(shop.getState().cart['@CartId']).toBeFalsy());
  expect(controls.ordersBooked()).toBe(1);
});

test('a better room takes the place of the booked one, for the same stay and guests', async () => {
  const family = { ...stay, rooms: [{ adults: 3, childAges: [7] }] };
  const shop = await openReview(family, { ...stay, sku: 2041, end: '2027-03-07T00:00:00' });
  const lines = () =>
    shop.read(cartItemsSelector).map((item) => [item['@SkuName'], item.EndDate, roomInfoOf(item)[0]?.GuestCriteria]);
  const [booked, other] = lines();
  expect(booked?.[0]).toBe('King');

  controls.addFault({ call: 'requestSearch', hangUp: true, skip: 2 });
  await findAndPress('Upgrade');
  await screen.findByText(/reach/);
  await findAndPress('Upgrade');
  await waitFor(() => expect(lines()).toEqual([['Two Queens', ...(booked?.slice(1) ?? [])], other]));
  expect(shop.read(guestInfoForm).values['OrderItem[0].1.option.bedType']).toBe('bedType: Two queens');
});

test('a better room is offered at the price for members to those who have booked at it', async () => {
  await openReview({ ...stay, memberDeal: true });
  await screen.findByText('$28.60');
});

test('rooms that were found for other guests are no offer', async () => {
  const shop = await openCheckout([{ ...stay, rooms: [{ adults: 4, childAges: [] }] }], {});
  const nights = { startDate: '2027-03-06', endDate: '2027-03-09' };
  await shop.dispatch(getProductDetails({ productId: '201', ...nights }, 'HOTEL'));
  controls.addFault({ call: 'requestSearch', hangUp: true });
  await renderScreen('Billing', {}, shop);
  await waitFor(() => expect(shop.read(getFetchError)).toBeTruthy());
  expect(screen.queryByRole('button', { name: 'Upgrade' })).toBeNull();
});

test('the page on which the dates are changed begins with those of the cart, and with its rooms', async () => {
  await openReview({ ...stay, qty: 2 });
  fireEvent.press(await screen.findByRole('link', { name: 'Change Dates' }));
  await waitFor(() =>
    expect(JSON.stringify(controls.requests('requestSearch').at(-1)?.body)).toMatch(
      /"StartDate":"2027-03-06T.*"EndDate":"2027-03-09T.*GuestCriteria.*GuestCriteria/,
    ),
  );
});

test('the total of an item is the sum of what it unfolds to', async () => {
  await openReview({ ...stay, rooms: [{ adults: 4, childAges: [] }] }, seats);
  for (const amount of ['$484.25', '$180.00', '$59.70', '$723.95']) await screen.findByText(amount);
  await findAndPress('Total Due Now: $201.00');
  // Below the seats, and among the charges.
  expect(screen.getAllByText('$178.00')).toHaveLength(2);
  for (const amount of ['$23.00', '$201.00']) screen.getByText(amount);
});

test('each of several items tells when it is, and which tickets without seats it is for', async () => {
  await openReview(stay, seats, wheel, { sku: 1021, qty: 3, start: '2027-03-07T20:00:00' });
  for (const text of ['Check-in: Sat, Mar. 6, 2027', 'Sat, Mar. 6 @ 7 p.m.', 'Sat, Mar. 6', 'General admission'])
    await screen.findByText(text);
});

test('the review of a stay tells what a gift card pays, which stays part of the price of the trip', async () => {
  const shop = await openCheckout([stay], { giftCard: '6000000000000050' });
  await shop.dispatch(applyGiftCard('giftCard'));
  await renderScreen('Billing', {}, shop);
  for (const amount of ['$484.25', '$59.70', '-$50.00', '$118.50', '$662.45']) await screen.findByText(amount);
});

test('the review is laid out for what is in the cart, not for what was bought before', async () => {
  const shop = await openCheckout([stay], {});
  await renderScreen('Billing', { productType: 'SHOW' }, shop);
  await screen.findByText('Check-out');
});

test('the price details of a secret hotel do not name its room', async () => {
  controls.change(['skus', 2021, 'name'], 'The Solana King');
  await openPayment({ ...stay, sku: 2021 });
  await findAndPress('Price details');
  await screen.findByText('Room 1 - Secret Hotel King');
});

const visit = async (change: () => unknown) => {
  await act(async () => NavigationService.navigate('Contact'));
  await act(async () => change());
  await findAndPress('Back');
};

test('a look at another screen changes nothing, but another cart begins the checkout anew', async () => {
  const { dispatch, read } = await openPayment(show);
  await visit(() => undefined);
  await screen.findByLabelText('Card Number');

  await visit(() => dispatch(loadCart(controls.fillCart({ items: [{ ...show, qty: 1 }] }).cartId)));
  expect(await screen.findByLabelText('Guest First Name')).toHaveProp('value', '');
  expect(read(guestInfoForm).values).toEqual({});
});

test('"Back" leaves the payment at once when its cart has become empty', async () => {
  const shop = await openCheckout([wheel], {});
  await renderScreen('Cart', undefined, shop);
  await findAndPress('CONTINUE CHECKOUT');
  await fillIn('Guest First Name', 'Ann');
  await fillIn('Guest Last Name', 'Okafor');
  await fillIn('Email Address', 'ann@example.com');
  await fillIn('Phone Number', '702 555 1234');
  await findAndPress('Go to Payment');
  await screen.findByLabelText('Card Number');
  await act(async () => shop.dispatch(removeFromCart({ cartIndices: [0], shouldUseIndices: true })));
  await findAndPress('Back');
  expect(NavigationService.getCurrentRoute()?.routeName).toBe('Cart');
});

test('whoever closes the checkout finds the names and contacts again, but no card', async () => {
  const shop = await openCheckout([show], {});
  await renderScreen('Cart', undefined, shop);
  await findAndPress('CONTINUE CHECKOUT');
  await fillIn('Guest First Name', 'Ann');
  await fillIn('Email Address', 'ann@example.com');
  await typeCard(shop.dispatch);
  await findAndPress('Back');
  await findAndPress('CONTINUE CHECKOUT');
  expect(await screen.findByLabelText('Guest First Name')).toHaveProp('value', 'Ann');
  expect(shop.read(billingForm).values).toEqual({ email: 'ann@example.com' });
});

test.each([
  ['removed', undefined, false, [''], ['Smoking']],
  ['removed without a response', { loseResponse: true }, false, [''], ['No preference']],
  ['removed and bought again', undefined, true, ['', ''], ['Non-Smoking', 'Smoking']],
])('a stay keeps its own wishes, and gets no name of one that was %s', async (_, fault, isBack, names, wishes) => {
  const later: CheckoutItem = { ...stay, start: '2027-03-12T00:00:00', end: '2027-03-14T00:00:00' };
  const shop = await openCheckout([stay, later], {});
  await renderScreen('Cart', undefined, shop);
  await findAndPress('CONTINUE CHECKOUT');
  const fields = () => screen.findAllByLabelText('Guest First Name');
  const smoking = (index: number) => `OrderItem[${index}].1.option.smokingPreference`;
  for (const [index, field] of (await fields()).entries()) {
    fireEvent.changeText(field, ['Ann', 'Bo'][index] ?? '');
    fireEvent(field, 'blur');
    const wish = `smokingPreference: ${['Non-Smoking', 'Smoking'][index]}`;
    await act(async () => shop.dispatch(updateFormFieldValue(guestInfoForm, smoking(index), wish)));
  }
  await findAndPress('Back');
  const [first] = shop.read(cartItemsSkuQuantitiesSelector);
  if (fault) controls.addFault({ call: 'requestCreateOrder', ...fault });
  await act(async () => {
    await shop.dispatch(removeFromCart({ cartItemIds: [first?.sku['@ItemId']] }));
    if (first && isBack) await shop.dispatch(addToCart({ skuQuantities: [first], updateQuantities: false }));
  });
  await findAndPress('CONTINUE CHECKOUT');
  await waitFor(async () => expect((await fields()).map(({ props }) => props.value)).toEqual(names));
  const { values } = shop.read(guestInfoForm);
  expect(names.map((_, index) => values[smoking(index)])).toEqual(wishes.map((wish) => `smokingPreference: ${wish}`));
});

test('the camera fills in the card, whose number then shows its end only', async () => {
  const { read } = await openPayment(show);
  mockScan.mockResolvedValue({ cardNumber: '4111111111111111', expiryMonth: 1, expiryYear: 2031 });
  await findAndPress('Scan your card');
  await screen.findByRole('button', { name: 'Card Number, ends in 1111' });
  screen.getByText('************1111');
  expect(screen.queryByLabelText('Card Number')).toBeNull();
  expect(read(billingForm).values).toMatchObject({ ccExpMo: '0', ccExpYear: '2031', ccCountry: 'US' });
  expect(read(billingForm).values).not.toHaveProperty('ccCvv');
});

test('the number of a card is hidden while the app is left, though its field has the focus', async () => {
  const { AppState } = jest.requireActual<typeof import('react-native')>('react-native');
  const listeners = jest.spyOn(AppState, 'addEventListener');
  await openPayment(show);
  const field = await screen.findByLabelText('Card Number');
  fireEvent(field, 'focus');
  fireEvent.changeText(field, '4111111111111111');
  const turn = (phase: 'active' | 'inactive') =>
    act(async () => listeners.mock.calls.forEach(([, listener]) => listener(phase)));
  await turn('inactive');
  expect(field).toHaveStyle({ color: 'transparent' });
  await turn('active');
  expect(field).not.toHaveStyle({ color: 'transparent' });
});

test.each([
  ['the card is typed', false],
  ['the order is being paid', true],
])('seats that are lost while %s are told at once, and once, with the way to new ones', async (_, isPaying) => {
  const { dispatch } = await openPayment(seats);
  const alerted = jest.spyOn(alerts, 'alert').mockImplementation();
  await typeCard(dispatch);
  const respond = controls.holdBack({ call: 'requestOrderValidation' });
  if (isPaying) {
    await placeOrder();
    await waitFor(() => expect(controls.requests('requestOrderValidation')).toHaveLength(1));
  }
  controls.setClock({ cityTime: '2027-03-05T10:16:00', frozen: true });
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 16 * MILLIS_IN.m);
  respond();
  await waitFor(() => expect(alerted.mock.lastCall?.[0]).toBe('Your seats are no longer held'));
  // By itself the message would stay for seven seconds.
  await waitFor(() => expect(screen.queryByText(/try a different date/)).toBeNull(), { timeout: 5000 });
  await act(async () => alerted.mock.lastCall?.[2]?.at(-1)?.onPress?.());
  alerted.mockRestore();
  clock.mockRestore();
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({ productId: 101, dateTime: '20270306-1900' });
});

test('whoever gives up the choice of others is told that a promo code counts no more for the rest', async () => {
  const shop = await openCheckout([show, wheel], {});
  await shop.dispatch(applyPromoCode('SAVE'));
  controls.change(['promos', 'SAVE'], { minimum: 900 });
  const [first] = shop.read(cartItemsSelector);
  await shop.dispatch(removeFromCart({ cartItemIds: [first?.['@ItemId']], awaitsOthers: true }));
  await renderScreen('Cart', undefined, shop);
  await findAndPress('CONTINUE CHECKOUT');
  await screen.findByText(/^Your promo code no longer applies\. The order must come to at least \$900/);
});

test('other seats that come with a promo code are told, line by line, with the way to choose', async () => {
  const { dispatch } = await openPayment(seats, { ...seats, start: '2027-03-07T19:00:00' });
  const alerted = jest.spyOn(alerts, 'alert').mockImplementation();
  // Their time has run out, and somebody else has bought one of each.
  controls.change(['seats'], { '101.202703061900': { 101011: 'sold' }, '101.202703071900': { 101001: 'sold' } });
  await act(async () => dispatch(applyPromoCode('SAVE')));
  const answer = (name: string) =>
    act(async () => alerted.mock.lastCall?.[2]?.find(({ text }) => text === name)?.onPress?.());
  await answer('Select New Seats');
  await answer('Keep');
  const told = alerted.mock.calls.map(([, text]) => text);
  alerted.mockRestore();
  expect(told).toEqual([
    expect.stringContaining('(Sat, Mar 6)\nSection A, Row A, Seat 1\nSection A, Row B, Seat 5'),
    expect.stringContaining('(Sun, Mar 7)\nSection A, Row A, Seat 2\nSection A, Row A, Seat 3'),
  ]);
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({ productId: 101, dateTime: '20270306-1900' });
});

test('a wallet takes the place of the card form, in which everything stays as it was', async () => {
  await openPayment(show);
  await fillIn('First Name', 'Ann');
  fireEvent.press(screen.getByRole('radio', { name: 'PayPal', checked: false }));
  screen.getByRole('button', { name: 'Pay with PayPal' });
  expect(screen.queryByLabelText('First Name')).toBeNull();
  fireEvent.press(screen.getByRole('radio', { name: 'Credit Card / Debit' }));
  expect(screen.getByLabelText('First Name')).toHaveProp('value', 'Ann');
  screen.getByRole('button', { name: 'Place Order' });
});

test('the review of a show has one countdown, more time near its end, and new seats once these are lost', async () => {
  await openReview(seats);
  expect(await screen.findAllByText(/^Time Left to Book/)).toHaveLength(1);
  const opened = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(opened + 14 * MILLIS_IN.m);
  await screen.findByRole('link', { name: 'Add Time' });
  clock.mockReturnValue(opened + 16 * MILLIS_IN.m);
  fireEvent.press(await screen.findByRole('link', { name: 'Select New Seats' }));
  clock.mockRestore();
  expect(screen.queryByText(/^Time Left to Book/)).toBeNull();
  expect(NavigationService.getCurrentRoute()?.routeName).toBe('SHOW_SkuSelection');
});

test('without anything in the cart there is nothing to fill in or to pay', async () => {
  await renderScreen('Billing');
  await screen.findByText('You have no items in your cart.');
  expect(screen.queryByLabelText('Email Address')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Go to Payment' })).toBeNull();
});
