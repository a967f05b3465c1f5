import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { toggleNativeRefreshSel } from '@/core/uiSlices/nativeToggle.selectors';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { toggleFavoritedProduct } from '@/shop/catalog/favoritedProducts/favoritedProducts.actions';
import { resetSession } from '@/shop/checkout/session.actions';
import { openShop } from '@/testing/openShop';
import { rootReducer } from './native.rootReducer';
import { createRootReducer } from './root.reducer';

test('what the device has kept is laid over the state, branch by branch', async () => {
  const { dispatch, getState } = await openShop();
  const { cart } = getState();

  dispatch({
    type: STORAGE_LOAD,
    payload: { cart: { '@CartId': 'A1', Total: 20 }, favoritedProducts: [3, 1] },
  });

  expect(getState().cart).toEqual({ ...cart, '@CartId': 'A1', Total: 20 });
  expect(getState().favoritedProducts).toEqual([3, 1]);
});

test.each([
  ['a record in the place of a list', { favoritedProducts: { 0: 101 } }],
  ['a text in the place of a branch', { ui: 'forms' }],
  ['a list in the place of a record', { ui: { forms: { billing: { values: [] } } } }],
  ['nothing in the place of a text', { cart: { paymentType: null } }],
])('saved state of another kind is left out, and only that: %s', async (_, broken) => {
  const { dispatch, getState } = await openShop();
  const { favoritedProducts, ui, cart } = getState();
  dispatch({ type: STORAGE_LOAD, payload: { ...broken, myAccount: { accessToken: 'a' } } });
  expect(getState()).toMatchObject({ favoritedProducts, ui, cart, myAccount: { accessToken: 'a' } });
});

test('a reducer that fails on saved state loses that alone', () => {
  const transition: typeof rootReducer.transition = (state, action) => {
    if (state?.theme === 'none') throw new Error('no such theme');
    return rootReducer.transition(state, action);
  };
  const reduce = createRootReducer({}, { ...rootReducer, transition });
  const payload = { transition: { theme: 'none' }, favoritedProducts: [3], cart: { Total: 20 } };
  const state = reduce(undefined, { type: STORAGE_LOAD, payload });
  expect(state).toMatchObject({ favoritedProducts: [3], cart: { Total: 20 }, transition: { currentRoute: 'Home' } });
});

test('a new session forgets what was searched, browsed and typed, and keeps the shopper', async () => {
  const { dispatch, getState } = await openShop();
  const { ui, search, browse } = getState();
  dispatch(toggleFavoritedProduct({ productId: 7 }));
  dispatch(toggle(toggleNativeRefreshSel));
  dispatch(updateFormFieldValue(guestInfoForm, 'email', 'ann@example.com'));
  dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': 'A1', paymentType: 'PAYPAL' } } });

  dispatch(resetSession());

  const state = getState();
  expect([state.ui, state.search, state.browse]).toEqual([ui, search, browse]);
  expect(state.cart).toMatchObject({ '@CartId': '', paymentType: 'PAYPAL' });
  expect(state.favoritedProducts).toEqual([7]);
  expect(state.legacySupport.jsessionid).toBe('');
  expect(state.actionCount).toBe(1);
});
