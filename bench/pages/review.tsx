import type { Store } from '@/core/store/storeHolder';
import { MultiItemBilling } from '@/screens/checkout/multi/MultiItemBilling';
import { loadCart } from '@/shop/cart/cart.load';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { TextField } from '@/ui/forms';
import { addDays, today } from '../../sandbox/time';
import { timesAsLong } from '../budget';
import { openRendering, timeAlone, timeOf } from './rendering';

/** Seats of a show and turns on a wheel, on five days. */
const items = Array.from({ length: 5 }, (_, index) => addDays(today(Date.now()), index + 1)).flatMap((day) => [
  { sku: 1011, qty: 2, start: `${day}T19:00:00` },
  { sku: 4011, qty: 2, start: `${day}T00:00:00` },
]);

const PlainFields = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, index) => <TextField key={index} label={`Field ${index}`} />);

const measure = async ({ dispatch, getState }: Store) => {
  const filled = await fetch('/_sandbox/carts', { method: 'POST', body: JSON.stringify({ items }) });
  const { cartId }: { cartId: string } = await filled.json();
  await dispatch(loadCart(cartId));
  const cartItems = cartItemsSelector(getState());

  timeOf(<MultiItemBilling cartItems={cartItems} />);
  const count = document.querySelectorAll('input').length;
  timeOf(null);
  const review = () => timeAlone(<MultiItemBilling cartItems={cartItems} />);
  const fields = () => timeAlone(<PlainFields count={count} />);
  Object.assign(globalThis, { reviewToFields: await timesAsLong(review, fields) });
};

openRendering('Review', (store) => void measure(store));
