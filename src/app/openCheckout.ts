import { overwriteFormValues } from '@/core/forms/forms.actions';
import type { FormValues } from '@/core/forms/forms.constants';
import { billingForm } from '@/core/forms/forms.selectors';
import { loadCart } from '@/shop/cart/cart.load';
import { openShop } from './openShop';

export type CheckoutItem = Parameters<typeof sandbox.controls.fillCart>[0]['items'][number];

/** For tests: a shop with these items in the cart, on the morning of 5 March 2027. */
export const openCheckout = async (
  items: readonly CheckoutItem[],
  billing: FormValues = { email: 'ann@example.com' },
) => {
  sandbox.controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
  const shop = await openShop();
  const { cartId } = sandbox.controls.fillCart({ items });
  await shop.dispatch(loadCart(cartId));
  shop.dispatch(overwriteFormValues(billingForm, billing));
  return { ...shop, cartId };
};
