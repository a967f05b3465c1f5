import { STORAGE_LOAD } from '@/core/persistence/notices';
import { openShop } from '@/testing/openShop';
import { withoutReplaced } from './withoutReplaced';

const unconfirmedBooking = { cartId: 'A1', begunAt: 0 };
const saved = {
  myAccount: { accessToken: 'of-ann' },
  confirmation: { BillingInfo: { Email: 'ann@example.com' } },
  cart: { '@CartId': 'A1', unconfirmedBooking, PayPal: { PaymentToken: 'paypal-1' } },
  browse: { skuQuantities: { skus: { adult: { Quantity: 2 } } }, recentProducts: { products: [7] } },
  ui: { forms: { guestInfo: { values: { 'Global.FirstName': 'Ann' } } }, toggle: { fts: true } },
  favoritedProducts: [3],
};

test.each([
  ['nothing', {}, saved],
  [
    'a login',
    { myAccount: { accessToken: 'of-ben' } },
    {
      ...saved,
      myAccount: undefined,
      confirmation: undefined,
      cart: { '@CartId': 'A1', unconfirmedBooking },
      ui: { toggle: { fts: true } },
    },
  ],
  ['a favourite', { favoritedProducts: [5] }, { ...saved, favoritedProducts: [5, 3] }],
  ['a cart', { cart: { '@CartId': 'B2' } }, { ...saved, cart: { unconfirmedBooking } }],
  [
    'chosen tickets',
    { browse: { skuQuantities: { skus: { child: { Quantity: 1 } } } } },
    { ...saved, browse: { recentProducts: { products: [7] } } },
  ],
])('saved state that comes late leaves what the shopper has begun since: %s', async (_, begun, taken) => {
  const { dispatch, getState } = await openShop();
  dispatch({ type: STORAGE_LOAD, payload: begun });
  expect(withoutReplaced(saved, getState())).toEqual(taken);
});
