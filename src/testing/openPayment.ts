import { act, screen } from '@testing-library/react-native';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import { billingForm, guestInfoForm } from '@/core/forms/forms.selectors';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { type CheckoutItem, namesFor, openCheckout } from './openCheckout';
import { renderScreen } from './renderScreen';
import { press } from './shopper';

/** For tests: the payment step of the checkout, with its form still empty. */
export const openPayment = async (...items: CheckoutItem[]) => {
  const shop = await openCheckout(items, {});
  await renderScreen('Billing', {}, shop);
  await screen.findByLabelText('Email Address');
  await act(async () => {
    shop.dispatch(overwriteFormValues(guestInfoForm, namesFor(shop.read(cartItemsSelector))));
    shop.dispatch(overwriteFormValues(billingForm, { email: 'ann@example.com', phone: '702 555 1234' }));
  });
  press('Go to Payment');
  await screen.findByLabelText('Card Number');
  return shop;
};
