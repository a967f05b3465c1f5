import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { overwriteFormValues, updateFormFieldValue } from '@/core/forms/forms.actions';
import { billingForm, guestInfoForm, searchWidgetForm } from '@/core/forms/forms.selectors';
import * as alerts from '@/platform/alert';
import { clipboard } from '@/platform/clipboard';
import { links } from '@/platform/links';
import { loadCart } from '@/shop/cart/cart.load';
import { applyGiftCard, applyPromoCode } from '@/shop/cart/cart.payments';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { bookCart } from '@/shop/checkout/cart.booking';
import { confirmationSel } from '@/shop/checkout/confirmation.selectors';
import { card, type CheckoutItem, namesFor, openCheckout } from '@/testing/openCheckout';
import { renderScreen } from '@/testing/renderScreen';

type Shop = Awaited<ReturnType<typeof openCheckout>>;

const book = async (shop: Shop) => {
  shop.dispatch(overwriteFormValues(guestInfoForm, namesFor(shop.read(cartItemsSelector))));
  await shop.dispatch(bookCart());
  await renderScreen('Confirmation', {}, shop);
};

const wheel: CheckoutItem = { sku: 4011, qty: 1, start: '2027-03-07T00:00:00' };

test('an order tells its days, how to get each ticket, and how it was paid', async () => {
  const shop = await openCheckout(
    [
      { sku: 1011, qty: 2, start: '2027-03-06T19:30:00' },
      { sku: 1021, qty: 1, start: '2027-03-06T20:00:00' },
      { sku: 3011, qty: 2, start: '2027-03-07T07:00:00' },
      wheel,
      { sku: 4021, qty: 1, start: '2027-03-08T14:00:00' },
      { sku: 2011, qty: 1, start: '2027-03-06T00:00:00', end: '2027-03-08T00:00:00' },
      { sku: 8311, qty: 1, start: '2027-03-06T00:00:00' },
    ],
    card,
  );
  await shop.dispatch(applyPromoCode('BIG'));
  shop.dispatch(updateFormFieldValue(billingForm, 'giftCard', '6000000000000050'));
  await shop.dispatch(applyGiftCard('giftCard'));
  await book(shop);

  for (const text of [
    '• Check-out of Quiet Fox',
    'Seat 2',
    'TICKET PICKUP INSTRUCTIONS:',
    'Show Time: Saturday, March 6, 2027 8:00 PM',
    /^Taxes: /,
    'Passenger Names: Guest 40 Okafor, Guest 41 Okafor',
    'PLEASE NOTE: Your tickets will be emailed to ann@example.com',
    'Description: Two hours with the walk back, harness & helmet included.',
    /^Resort Charge Due at Hotel: \$79.00/,
    'One for each stay.',
    // The order's subtotal, which discount and fee lead to its total.
    '$1,792.65',
    // The stay has no total of its own, since the discount is not in its price.
    /^Total Paid at Booking/,
    'Gift Card ending in 0050',
    'HOTEL CHECK-IN INSTRUCTIONS',
    'Card ending in 1111',
  ])
    expect(screen.getByText(text)).toBeTruthy();

  const copied = jest.spyOn(clipboard, 'setText').mockResolvedValue();
  fireEvent.press(screen.getByText('Confirmation Number: A00001'));
  await screen.findByText('Confirmation Number A00001 copied to clipboard!');
  expect(copied).toHaveBeenCalledWith('A00001');

  const opened = jest.spyOn(links, 'open').mockResolvedValue();
  screen.getAllByText('View Tickets').forEach((link) => fireEvent.press(link));
  await waitFor(() => expect(opened.mock.calls).toEqual([[expect.any(String)], [expect.any(String)]]));

  const alerted = jest.spyOn(alerts, 'alert');
  const [, , , gateTerms] = screen.getAllByRole('button', { name: 'Purchase Terms & Conditions' });
  fireEvent.press(gateTerms ?? screen.root);
  expect(alerted.mock.lastCall?.[1]).toMatch(
    'Tickets are good for the day on them & cannot be refunded.\nGo straight to the gate. You don’t have to wait',
  );
});

test.each([
  ['ends the purchase and starts the searches anew', false],
  ['keeps a cart that has been begun meanwhile', true],
])('leaving the confirmation %s', async (_, hasNewCart) => {
  const shop = await openCheckout([wheel], card);
  shop.dispatch(updateFormFieldValue(searchWidgetForm('SHOW'), 'searchText', 'comet'));
  await book(shop);
  if (hasNewCart) {
    await act(() => shop.dispatch(loadCart(sandbox.controls.fillCart({ items: [wheel] }).cartId)));
  }
  screen.getByText(/^Confirmation Number: \w+$/);
  await screen.unmountAsync();
  expect(shop.read(confirmationSel)).toEqual({});
  expect(shop.read(cartItemsSelector)).toHaveLength(hasNewCart ? 1 : 0);
  expect(shop.read(searchWidgetForm('SHOW')).values).toEqual(
    hasNewCart ? { searchText: 'comet' } : { startDate: expect.any(String), endDate: expect.any(String) },
  );
});

test('an order of which the service tells odd things still shows its number', async () => {
  const odd = { Order: { OrderItems: { OrderItem: '' }, Fees: { Fee: '' } }, Payments: { Payment: 'none' } };
  sandbox.controls.addFault({ call: 'requestBooking', merge: { BookingResponse: odd } });
  const reported = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await book(await openCheckout([wheel], card));
  expect(reported).toHaveBeenCalled();
  reported.mockRestore();
  screen.getByText('Confirmation Number: A00001');
  screen.getByText('Thank you!');
});

test('a link finds no order, and says where they are', async () => {
  await renderScreen('Confirmation');
  screen.getByText('All that you have booked is in your orders.');
});
