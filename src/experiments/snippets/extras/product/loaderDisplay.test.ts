import { errorWithRecords } from '@/api/transforms/errors';
import type { Action } from '@/core/actionKit';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { toggleSeatConfirmInterstitial } from '@/core/uiSlices/simpleToggle.selectors';
import { GENERAL_CART_ERROR } from '@/shop/cart/cart.constants';
import { updateCartStatus } from '@/shop/cart/cart.load';
import { CONSTANTS as PRODUCT } from '@/shop/product/productDetails.constants';
import { CONSTANTS as SKUS } from '@/shop/tickets/productSkus/productSkus.constants';
import { openShop } from '@/testing/openShop';
import { setIndicatorDisplayUntilTime } from '../pages/indicator.actions';
import {
  shouldDisplayIndicatorSelector,
  shouldDisplayProductDetailsLoader,
  shouldDisplayProductSkusLoader,
} from './loaderDisplay.selectors';

const response = (type: string, payload: object): Action => ({ type, payload, meta: {} });
const loaded = [response(PRODUCT.GET_PRODUCT_DETAILS, { productInfo: {} }), response(SKUS.GET_PRODUCT_SKUS, {})];
const notFound = response(PRODUCT.GET_PRODUCT_DETAILS, {});
const refused = updateCartStatus(errorWithRecords([{ messageDef: GENERAL_CART_ERROR }]));

test.each<[string, Action[], boolean[]]>([
  ['at first', [], [true, true]],
  ['no more when all is there', loaded, [false, false]],
  ['while the cart is being changed', [...loaded, updateCartStatus('processing')], [true, true]],
  ['never over an error of the cart', [refused], [false, false]],
  ['never over an error of the product', [notFound, updateCartStatus('processing')], [false, true]],
  ['for tickets while seats are confirmed', [...loaded, toggle(toggleSeatConfirmInterstitial)], [false, true]],
])('loaders are shown %s', async (_, actions, expected) => {
  const { dispatch, read } = await openShop();
  for (const action of actions) dispatch(action);
  expect([shouldDisplayProductDetailsLoader, shouldDisplayProductSkusLoader].map(read)).toEqual(expected);
});

test('an indicator shows until the time that was set last', async () => {
  jest.useFakeTimers();
  const { dispatch, read } = await openShop();
  const isShown = (key?: string) => read((state) => shouldDisplayIndicatorSelector(state, { key }));
  for (const seconds of [1, 2])
    dispatch(setIndicatorDisplayUntilTime({ key: 'seats', timestamp: Date.now() + seconds * 1000 }));
  jest.advanceTimersByTime(1999);
  expect([isShown('seats'), isShown('rooms')]).toEqual([true, false]);
  jest.advanceTimersByTime(1);
  expect(isShown('seats')).toBe(false);

  dispatch(setIndicatorDisplayUntilTime({ key: '', timestamp: Date.now() + 1000 }));
  expect(read((state) => Object.keys(state.ui.indicator))).toEqual(['seats']);
  expect(() => isShown()).toThrow('key is required by shouldDisplayIndicatorSelector');
  jest.useRealTimers();
});
