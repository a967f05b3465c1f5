import { STORAGE_LOAD } from '@/core/persistence/notices';
import { resetSession } from '@/shop/checkout/session.actions';
import { openShop } from '@/testing/openShop';
import { ensureCartLoaded, loadCart } from './cart.load';
import { cartItemsSelector, isCartUnloaded } from './cart.selectors';
import { cataloguePicture } from './lines/cartPicture.selectors';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

const trip = { sku: 7011, qty: 2, start: '2027-03-06T00:00:00' };

test('screens that open together load the cart once, with what its lines show', async () => {
  const { dispatch, getState, read } = await openShop();
  const { cartId } = controls.fillCart({ items: [trip] });
  const [first, second] = await Promise.all([dispatch(loadCart(cartId)), dispatch(loadCart(cartId))]);
  expect(first.payload).toBe(second.payload);
  expect(controls.requests('requestOrder')).toHaveLength(1);
  expect(controls.requests('requestAncillaryData').map(({ query }) => query)).toHaveLength(3);
  expect(cataloguePicture(getState(), 201)).toMatch(/hotel/);

  dispatch(resetSession());
  await dispatch(loadCart(cartId));
  expect(read(cartItemsSelector)).toHaveLength(1);
  expect([controls.requests('requestOrder').length, controls.requests('requestCatalog').length]).toEqual([2, 1]);
});

test.each([
  ['a response', {}, false, undefined],
  ['a refusal', { errors: [{ code: '303', text: 'Booked' }] }, false, ['303']],
  ['no response', { hangUp: true }, true, undefined],
  ['an error page', { status: 500, raw: '<html>' }, true, undefined],
  ['half a response', { raw: '{"GetOrderResponse":' }, true, undefined],
  ['an empty response', { raw: '{}' }, true, undefined],
])('after a restart the cart is loaded once there is a response: %s', async (_, fault, isUnloaded, codes) => {
  const { dispatch, read } = await openShop();
  const { cartId } = controls.fillCart({ items: [trip] });
  dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId } } });
  if (Object.keys(fault).length > 0) controls.addFault({ call: 'requestOrder', ...fault });
  const { errors, failure } = await dispatch(ensureCartLoaded());
  expect([read(isCartUnloaded), Boolean(failure), errors?.map(({ code }) => code)]).toEqual([
    isUnloaded,
    isUnloaded,
    codes,
  ]);
  await dispatch(ensureCartLoaded());
  expect(read(isCartUnloaded)).toBe(false);
});

test.each([
  ['has booked it', '303', undefined],
  ['is in trouble, and the next payment still asks', '400', 'x1'],
])('a cart that may be paid is given up when the service %s', async (_, code, asked) => {
  const { dispatch, getState } = await openShop();
  dispatch({
    type: STORAGE_LOAD,
    payload: { cart: { '@CartId': 'x1', unconfirmedBooking: { cartId: 'x1', begunAt: 0 } } },
  });
  controls.addFault({ call: 'requestOrder', errors: [{ code, text: 'Refused' }] });
  await dispatch(ensureCartLoaded());
  expect([getState().cart['@CartId'], getState().cart.unconfirmedBooking?.cartId]).toEqual(['', asked]);
});
