import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { billingForm } from '@/core/forms/forms.selectors';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { logout } from '@/shop/account/myAccount.actions';
import { openShop } from '@/testing/openShop';
import { loadCart, resetCart } from './cart.load';
import { applyGiftCard, applyPromoCode, removeGiftCard, removePromoCode } from './cart.payments';
import { cartItemsSelector } from './cart.selectors';

const { controls } = sandbox;

/** A cart with two tickets for $84.95 in all. */
const openShopWithCart = async () => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
  controls.change(['skus', 1021], { price: 37, fee: 4 });
  const shop = await openShop();
  const { cartId } = controls.fillCart({ items: [{ sku: 1021, qty: 2, start: '2027-03-06T20:00:00' }] });
  await shop.dispatch(loadCart(cartId));

  /** Gives what the screen then shows: what is left to pay, and what stands in the field and beside it. */
  const apply = async (typed: string) => {
    shop.dispatch(updateFormFieldValue(billingForm, 'card', typed));
    await shop.dispatch(applyGiftCard('card'));
    const { values, errors } = shop.read(billingForm);
    return [shop.getState().cart.BalanceDue, values.card, errors.card];
  };
  return { ...shop, cartId, apply };
};

const invalid = 'Invalid gift card.';

test.each([
  ['pays, however its number is typed', '6000 0000-0000 0050', undefined, [34.95, '', undefined]],
  ['with nothing on it is invalid', '6000000000000000', undefined, [84.95, '6000000000000000', invalid]],
  ['that the service does not know is invalid', '12', undefined, [84.95, '12', invalid]],
  ['without a number is invalid', '', undefined, [84.95, '', invalid]],
  [
    'whose response is lost pays nothing',
    '6000000000000050',
    { loseResponse: true },
    [84.95, '6000000000000050', invalid],
  ],
  [
    'whose response is cut off pays nothing',
    '6000000000000050',
    { raw: '{"Gift' },
    [84.95, '6000000000000050', invalid],
  ],
])('a gift card %s', async (_, typed, fault, expected) => {
  const { apply, getState } = await openShopWithCart();
  if (fault) controls.addFault({ call: 'requestGiftCardInfo', ...fault });
  expect(await apply(typed)).toEqual(expected);
  expect(getState().cart.status).not.toBe('processing');
});

test('a gift card pays once, with other cards and through new prices, until it is taken back', async () => {
  const { apply, dispatch, getState } = await openShopWithCart();
  const due = () => getState().cart.BalanceDue;
  // Two presses before the first response.
  await Promise.all([apply('6000000000000050'), apply('6000 0000 0000 0050')]);
  expect(due()).toBe(34.95);
  expect(await apply('6000000000000050')).toEqual([34.95, '6000000000000050', 'Gift card is already applied']);
  await apply('6000000000000020');
  expect(due()).toBe(14.95);

  await dispatch(applyPromoCode('save'));
  expect(due()).toBe(4.95);
  dispatch(removeGiftCard('6000000000000050'));
  expect(due()).toBe(54.95);
  await dispatch(removePromoCode('save'));
  expect(due()).toBe(64.95);
});

test.each([
  ['signed out', logout],
  ['begun a new cart', resetCart],
])('a gift card pays nothing once its shopper has %s', async (_, leave) => {
  const { apply, dispatch, getState } = await openShopWithCart();
  const respond = controls.holdBack({ call: 'requestGiftCardInfo' });
  const applied = apply('6000000000000050');
  await controls.arrival('requestGiftCardInfo');
  dispatch(leave());
  respond();
  await applied;
  expect(getState().cart.GiftCards ?? {}).toEqual({});
});

test.each([
  ['unknown', 'none', undefined, '602'],
  ['expired', 'old', undefined, '601'],
  ['lost on the way', 'save', { hangUp: true }, undefined],
])('a promo code that is %s leaves cart and price as they were', async (_, code, fault, errorCode) => {
  const { dispatch, getState, read } = await openShopWithCart();
  if (fault) controls.addFault({ call: 'requestCreateOrder', ...fault });
  expect(await dispatch(applyPromoCode(code))).toMatchObject({ error: true });
  const { Total, errors, EnteredPromoCode } = getState().cart;
  expect([Total, errors?.[0]?.code, EnteredPromoCode]).toEqual([84.95, errorCode, undefined]);
  expect(read(cartItemsSelector)).toHaveLength(1);
});

test.each([
  [
    'loads the lines first after a restart',
    (cartId: string) => ({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId } } }),
    1,
  ],
  ['leaves a booked cart alone', () => ({ type: 'BOOK_CART', payload: { Order: {} } }), 0],
])('a promo code %s', async (_, prepare, writes) => {
  const { cartId, ...first } = await openShopWithCart();
  const { dispatch, read } = writes ? await openShop() : first;
  dispatch(prepare(cartId));
  await dispatch(applyPromoCode('save'));
  expect(read(cartItemsSelector)).toHaveLength(1);
  expect(controls.requests('requestCreateOrder')).toHaveLength(writes);
});
