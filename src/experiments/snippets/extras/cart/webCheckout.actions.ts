import { createAction, createActionThunk, type StoreApi } from '@/core/actionKit';
import { BASE_COOKIE_OPTS, getCookieWithDefaults } from '@/core/environment/cookies';
import { envInfo } from '@/core/environment/envInfo';
import { fetch } from '@/core/fetch';
import { replace } from '@/core/webPage/routerActions';
import { CONSTANTS } from '@/shop/cart/cart.constants';
import { loadCart, restoreCartPath } from '@/shop/cart/cart.load';
import { createOrderWithExistingItems } from '@/shop/cart/cart.orderBuilder';
import { cartIdSelector } from '@/shop/cart/cart.selectors';

/*
 * The cart between the app and the seller's checkout for browsers.
 */

const getPage = (path: string) => fetch(`https://${envInfo.host}${path}`, { credentials: 'same-origin' });

export const syncZovoruCart = (cartId: string | undefined) => getPage(restoreCartPath(cartId));

export const fetchClearSession = () => getPage('/mytrip/app/zovoru/bookmarkable/com.ardenza.ui.test.ClearSessionPage');

export const removeZovoruCart = createActionThunk(CONSTANTS.REMOVE_ZOVORU_CART, fetchClearSession);

/** Sends the lines of a cart as they are: to have them priced anew, or to begin another cart with them. */
export const createCartWithExistingItems = createAction(
  CONSTANTS.CREATE_CART,
  createOrderWithExistingItems,
  (content) => content,
);

/** Takes the lines of a shared cart into one of the shopper's own. */
export const loadAndReplaceCart =
  ({ cartId, cartRouteName }: { cartId: string; cartRouteName: string }) =>
  async ({
    dispatch,
    getState,
    loadCartFn = loadCart,
    createCartWithExistingItemsFn = createCartWithExistingItems,
    getCookieWithDefaultsFn = getCookieWithDefaults,
  }: StoreApi & {
    loadCartFn?: typeof loadCart;
    createCartWithExistingItemsFn?: typeof createCartWithExistingItems;
    getCookieWithDefaultsFn?: typeof getCookieWithDefaults;
  }) => {
    const loaded = await dispatch(loadCartFn(cartId));
    if (loaded.error) throw loaded.payload;
    const { OrderItems, PromoCodes } = loaded.payload;
    const orderItems = OrderItems?.OrderItem ?? [];
    if (orderItems.length > 0) {
      await dispatch(createCartWithExistingItemsFn({ orderItems, promoCode: PromoCodes?.PromoCode?.[0]?.['@Code'] }));
      getCookieWithDefaultsFn('CART_UUID', {
        valueCreator: () => cartIdSelector(getState()),
        options: BASE_COOKIE_OPTS,
      });
    }
    return replace({ name: cartRouteName });
  };
