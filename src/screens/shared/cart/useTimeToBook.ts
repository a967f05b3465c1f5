import { useMemo } from 'react';
import { diffSeconds, endOnPhoneClock, getPacificOrbelDate } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { firstLockEnd } from '@/shop/cart/lines/cartItem.selectors';

/**
 * How long the first seats in the cart are still held, and until when: make that the countdown's key, since seats that are
 * held for longer can have as many seconds left as before. Where there are none, ten minutes press, and nothing hangs on them.
 */
export const useTimeToBook = (): { secondsLeft: number; lockEnd?: string } => {
  const items = useSelector(cartItemsSelector);
  return useMemo(() => {
    const [lockEnd] = items.flatMap((item) => firstLockEnd(item) ?? []).sort();
    const secondsLeft = lockEnd ? diffSeconds(getPacificOrbelDate(), endOnPhoneClock(lockEnd)) : 600;
    return { secondsLeft, lockEnd };
  }, [items]);
};
