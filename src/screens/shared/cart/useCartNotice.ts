import { useEffect } from 'react';
import type { OrderItem } from '@/api/types/orderItems';
import type { StoreApi } from '@/core/actionKit';
import { eventBus } from '@/core/eventBus';
import type { AppEvents } from '@/core/eventNames';
import { useDispatch } from '@/core/store/hooks';
import { alert } from '@/platform/alert';
import { assignedSeatsForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { showError, Snackbar } from '@/ui';
import { listLines, seatText } from './cartLines';
import { selectNewSeats } from './selectNewSeats';

/** Tells what has changed in the cart without the shopper's doing, wherever they are by then. */
export const useCartNotice = () => {
  const dispatch = useDispatch();
  useEffect(() => eventBus.on('cartNews', tellNews), []);
  useEffect(() => eventBus.on('seatsExchanged', (lines) => dispatch(tellOtherSeats(lines))), [dispatch]);
};

const tellNews = (news: AppEvents['cartNews'][0]): void => {
  const { haveLinesLeft, hasDiscountLeft, havePricesRisen, havePricesChanged, reason } = news;
  const texts = [
    haveLinesLeft && 'Some of what you chose before is no longer in your cart.',
    hasDiscountLeft && 'Your promo code no longer applies.',
    hasDiscountLeft && reason,
    havePricesRisen && 'Some prices have gone up. Please check the total.',
    havePricesChanged && !havePricesRisen && 'Some prices in the cart have changed.',
  ].filter(Boolean);
  const duration = texts.length > 1 ? 10_000 : 7000;
  if (hasDiscountLeft || havePricesRisen || havePricesChanged) showError(texts.join(' '), duration);
  else Snackbar.show(texts.join(' '), { duration });
};

/** One line after another, and only then to the seat map: there the next one would come between. */
const tellOtherSeats =
  ([line, ...others]: readonly OrderItem[], chosen?: OrderItem) =>
  ({ dispatch, getState }: StoreApi): void => {
    if (!line) {
      if (chosen) dispatch(selectNewSeats(chosen));
      return;
    }
    const seats = assignedSeatsForCartItem(line).map(seatText);
    const text = ['The time for those you chose had run out. You now have:', listLines(getState(), [line]), ...seats];
    const goOn = (next = chosen) => dispatch(tellOtherSeats(others, next));
    alert('Your seats have changed', text.join('\n'), [
      { text: 'Keep', style: 'cancel', onPress: () => goOn() },
      // New seats can be chosen for one show at a time.
      ...(chosen ? [] : [{ text: 'Select New Seats', onPress: () => goOn(line) }]),
    ]);
  };
