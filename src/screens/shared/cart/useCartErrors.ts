import { useEffect, useEffectEvent } from 'react';
import { ERROR_CODES, FILTER_ERROR_CODES } from '@/api/api.constants';
import { errorText } from '@/api/records/messages';
import type { StoreApi } from '@/core/actionKit';
import { useSelector, useStore } from '@/core/store/hooks';
import { useIsInFront } from '@/navigation/toolkit';
import { resetCart, updateCartStatus } from '@/shop/cart/cart.load';
import { cartErrorsSelector, cartStatusSelector } from '@/shop/cart/cart.selectors';
import { STATE_ERROR, STATE_MODIFIED } from '@/shop/cart/cart.states';
import { useIsUnderWay } from '@/shop/cart/oneAtATime';
import { showCartError } from './showCartError';

/**
 * Tells why the last change or payment of the cart has failed. Only the screen in front does so, and not before the flow
 * is over: its steps still read the cart's status. One that turns out to be booked already is given up.
 */
export const useCartErrors = (onAlreadyBooked?: () => void): void => {
  const store = useStore();
  const hasFailed = useSelector((state) => cartStatusSelector(state) === STATE_ERROR);
  const isSettled = !useIsUnderWay();
  const isInFront = useIsInFront();

  const tell = useEffectEvent(() => {
    if (tellCartErrors(store).isAlreadyBooked) onAlreadyBooked?.();
  });

  useEffect(() => {
    if (hasFailed && isSettled && isInFront) tell();
  }, [hasFailed, isSettled, isInFront]);
};

/**
 * Tells at once why the last change or payment of the cart has failed: for a failure whose screen the shopper has left.
 */
export const tellCartErrors = ({
  dispatch,
  getState,
}: Pick<StoreApi, 'dispatch' | 'getState'>): { isAlreadyBooked: boolean } => {
  // The screen that has just opened may be loading the cart anew.
  if (cartStatusSelector(getState()) !== STATE_ERROR) return { isAlreadyBooked: false };
  const errors = cartErrorsSelector(getState());
  const alreadyBooked = errors.find(({ code }) => code === ERROR_CODES.CART_ALREADY_BOOKED);
  const told = alreadyBooked ?? errors.find(({ code }) => !vague.includes(code)) ?? errors[0];
  showCartError(told && errorText(told));
  dispatch(alreadyBooked ? resetCart() : updateCartStatus(STATE_MODIFIED));
  return { isAlreadyBooked: alreadyBooked !== undefined };
};

/** Others beside them say more. */
const vague: readonly unknown[] = Object.values(FILTER_ERROR_CODES);
