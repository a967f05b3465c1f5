import type { OrderItem } from '@/api/types/orderItems';
import type { StoreApi } from '@/core/actionKit';
import { FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { alert } from '@/platform/alert';
import { ensureCartLoaded, updateCartStatus } from '@/shop/cart/cart.load';
import { cartItemsExcludingSupplementaryTypes, isCartBookedSelector, mayBeBooked } from '@/shop/cart/cart.selectors';
import { isOver, performanceOf } from '@/shop/cart/lines/cartItem.selectors';
import { listLines } from './cartLines';
import { tellCartErrors } from './useCartErrors';

/**
 * "Buy Now" leaves nothing in the cart but what it buys. Gives whether the shopper agrees, who is asked where that costs
 * other products, or the same at another time. Without a cart to look at, each purchase stands alone; but lines of several
 * were put there on purpose, before a start at which the experiment service did not respond.
 */
export const mayReplaceCart = async (api: StoreApi, bought?: OrderItem): Promise<boolean> => {
  const { dispatch, getState } = api;
  const hasCart = getFeature(getState())(FEATURES.NATIVE_CART);
  if (isCartBookedSelector(getState()) || (!hasCart && mayBeBooked(getState()))) return true;
  // As after a start without a connection.
  const { failure } = await dispatch(ensureCartLoaded());
  if (failure && !hasCart) return true;
  if (failure) {
    dispatch(updateCartStatus(failure));
    tellCartErrors(api);
    return false;
  }
  const state = getState();
  const lines = cartItemsExcludingSupplementaryTypes(state).filter((line) => !isOver(line));
  const lost = lines.filter((line) => !bought || performanceOf(line) !== performanceOf(bought));
  const isOfSeveral = new Set(lines.map(performanceOf)).size > 1;
  if (lost.length === 0 || (!hasCart && !isOfSeveral)) return true;

  return new Promise((resolve) =>
    alert('Buy only this?', `This will leave your cart:\n${listLines(state, lost)}`, [
      { text: 'Cancel', style: 'cancel', onPress: () => resolve(false) },
      { text: 'Buy Now', onPress: () => resolve(true) },
    ]),
  );
};
