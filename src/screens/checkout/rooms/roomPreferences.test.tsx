import { act, screen, waitFor } from '@testing-library/react-native';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { removeFromCart } from '@/shop/cart/cart.write';
import { openCheckout } from '@/testing/openCheckout';
import { renderScreen } from '@/testing/renderScreen';

/** On phones and in browsers React renders a change of the store in a microtask, in tests only in a later task. */
jest.mock('scheduler', () => {
  const scheduler = jest.requireActual('scheduler');
  const schedule = (priority: number, callback: () => void, options: unknown) => {
    if (priority !== scheduler.unstable_ImmediatePriority) {
      return scheduler.unstable_scheduleCallback(priority, callback, options);
    }
    queueMicrotask(callback);
    return { callback };
  };
  return { ...scheduler, unstable_scheduleCallback: schedule };
});

test('the beds chosen for a room stay when the line before it leaves the open checkout', async () => {
  const shop = await openCheckout(
    [
      { sku: 2011, qty: 1, start: '2027-03-06T00:00:00', end: '2027-03-09T00:00:00' },
      { sku: 2013, qty: 1, start: '2027-03-12T00:00:00', end: '2027-03-14T00:00:00' },
    ],
    {},
  );
  await renderScreen('Billing', {}, shop);
  await screen.findAllByLabelText('Guest First Name');
  const choose = updateFormFieldValue(guestInfoForm, 'OrderItem[1].1.option.bedType', 'bedType: Two queens');
  await act(async () => shop.dispatch(choose));
  // Else it renders only once all is done.
  Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', false);
  await shop.dispatch(removeFromCart({ cartIndices: [0], shouldUseIndices: true }));
  await waitFor(() => expect(shop.read(cartItemsSelector)).toHaveLength(1));
  Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', true);
  expect(shop.read(guestInfoForm).values['OrderItem[0].1.option.bedType']).toBe('bedType: Two queens');
});
