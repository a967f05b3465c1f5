import { cartIdSelector, cartItemsSelector } from '@/shop/cart/cart.selectors';
import { openShop } from '@/testing/openShop';
import { loadAndReplaceCart, removeZovoruCart, syncZovoruCart } from './webCheckout.actions';

const { controls } = sandbox;

test('a shared cart is copied into one of the shopper’s own, with its promo code', async () => {
  const { dispatch, read } = await openShop();
  const { cartId } = controls.fillCart({ items: [{ sku: 8211, qty: 1, start: '2027-03-06T00:00:00' }] });
  controls.change(['carts', cartId], { promo: 'SAVE' });
  const route = await dispatch(loadAndReplaceCart({ cartId, cartRouteName: 'Cart' }));
  expect(route).toMatchObject({ payload: { name: 'Cart' } });
  expect([read(cartItemsSelector).length, read(cartIdSelector)]).toEqual([1, 'sandbox-2']);
  expect(read(({ cart }) => cart.PromoCodes?.PromoCode?.[0]?.['@Code'])).toBe('SAVE');
});

test('a shared cart that cannot be loaded changes nothing', async () => {
  const { dispatch } = await openShop();
  controls.addFault({ call: 'requestOrder', status: 500 });
  await expect(dispatch(loadAndReplaceCart({ cartId: 'A', cartRouteName: 'Cart' }))).rejects.toThrow('Bad server');
  expect(controls.requests('requestCreateOrder')).toEqual([]);
});

test('the checkout for browsers hears of the cart', async () => {
  const { dispatch } = await openShop();
  expect((await syncZovoruCart('a1')).ok).toBe(true);
  expect(await dispatch(removeZovoruCart())).toMatchObject({ payload: { ok: true } });
});
