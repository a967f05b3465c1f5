import { useMemo } from 'react';
import { getPacificOrbelDate } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { secondsToSkuExpiration } from '@/shop/cart/lines/cartItem.selectors';

/** How long the first seats in the cart are still held. Where there are none, ten minutes press, and nothing hangs on them. */
export const useSecondsToBook = (): number => {
  const items = useSelector(cartItemsSelector);
  return useMemo(() => {
    const now = getPacificOrbelDate();
    const held = items.flatMap((item) => secondsToSkuExpiration(now, item) ?? []);
    return held.length > 0 ? Math.min(...held) : 600;
  }, [items]);
};
