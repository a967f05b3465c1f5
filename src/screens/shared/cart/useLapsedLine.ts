import { getPacificOrbelDate } from '@/core/dates';
import { useStore } from '@/core/store/hooks';
import { alert } from '@/platform/alert';
import { cartItemsExcludingSupplementaryTypes, isCartBookedSelector, mayBeBooked } from '@/shop/cart/cart.selectors';
import { removeFromCart } from '@/shop/cart/cart.write';
import { hasLostSeats, isOver } from '@/shop/cart/lines/cartItem.selectors';
import { runAlone } from '@/shop/cart/oneAtATime';
import { listLines } from './cartLines';
import { selectNewSeats } from './selectNewSeats';

/**
 * Gives what tells whether a line of the cart can be had no more, since its day is over or its seats are no longer held:
 * call it before anything is filled in or paid in vain. The shopper then hears of it, and is offered the way on.
 */
export const useLapsedLine = () => {
  const { dispatch, getState } = useStore();
  return (): boolean => {
    const state = getState();
    // What may be paid for already is not to be bought anew.
    if (mayBeBooked(state) || isCartBookedSelector(state)) return false;
    const lines = cartItemsExcludingSupplementaryTypes(state);
    const past = lines.filter(isOver);
    const unheld = lines.find((line) => hasLostSeats(getPacificOrbelDate(), line));
    if (past.length > 0) {
      const remove = () => dispatch(removeFromCart({ cartItemIds: past.map((line) => line['@ItemId']) }));
      alert('Remove what is over?', listLines(state, past), [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Remove', onPress: () => void runAlone(remove) },
      ]);
    } else if (unheld)
      alert('Your seats are no longer held', `Please select new seats.\n${listLines(state, [unheld])}`, [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Select New Seats', onPress: () => dispatch(selectNewSeats(unheld)) },
      ]);
    return past.length > 0 || unheld !== undefined;
  };
};
