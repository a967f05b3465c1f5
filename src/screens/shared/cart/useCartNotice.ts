import { useEffect } from 'react';
import type { OrderItem } from '@/api/types/orderItems';
import type { StoreApi } from '@/core/actionKit';
import { eventBus } from '@/core/eventBus';
import { FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { alert } from '@/platform/alert';
import { assignedSeatsForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { Snackbar } from '@/ui';
import { listLines, seatText } from './cartLines';
import { selectNewSeats } from './selectNewSeats';

/** Tells what has changed in the cart without the shopper's doing, wherever they are by then. */
export const useCartNotice = () => {
  const dispatch = useDispatch();
  const hasCart = useSelector((state) => getFeature(state)(FEATURES.NATIVE_CART));
  // Without a cart nobody misses what has made way.
  useEffect(() => (hasCart ? eventBus.on('itemsLeftCart', tellItemsLeft) : undefined), [hasCart]);
  useEffect(() => eventBus.on('seatsExchanged', (lines) => dispatch(tellOtherSeats(lines))), [dispatch]);
};

export const tellItemsLeft = () => Snackbar.show(ITEMS_LEFT_TEXT, { duration: 7000 });

export const ITEMS_LEFT_TEXT = 'Some of what you chose before is no longer in your cart.';

/** One line after another: each has seats of its own to choose. */
const tellOtherSeats =
  ([line, ...others]: readonly OrderItem[]) =>
  ({ dispatch, getState }: StoreApi): void => {
    if (!line) return;
    const seats = assignedSeatsForCartItem(line).map(seatText);
    const text = ['The time for those you chose had run out. You now have:', listLines(getState(), [line]), ...seats];
    alert('Your seats have changed', text.join('\n'), [
      { text: 'Keep', style: 'cancel', onPress: () => dispatch(tellOtherSeats(others)) },
      {
        text: 'Select New Seats',
        onPress: () => {
          dispatch(selectNewSeats(line));
          dispatch(tellOtherSeats(others));
        },
      },
    ]);
  };
