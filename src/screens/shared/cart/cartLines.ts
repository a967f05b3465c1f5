import type { OrderItem } from '@/api/types/orderItems';
import { diffDays, getPacificOrbelDate, orbelDateFromServerString, printServerDateTime } from '@/core/dates';
import type { AppState } from '@/core/store/state';
import { cartItemProductName } from '@/shop/cart/cartItemName.selectors';

/** Whether the day has passed for which a line of the cart is, or the first one of a stay. */
export const isOver = ({ StartDate }: OrderItem): boolean =>
  StartDate !== undefined && diffDays(getPacificOrbelDate(), orbelDateFromServerString(StartDate)) < 0;

/** For a question about some lines: "Quiet Fox (Sat, Mar 6)", each on a line of its own. */
export const listLines = (state: AppState, lines: readonly OrderItem[]): string =>
  lines
    .map((cartItem) => {
      const { StartDate } = cartItem;
      const day = printServerDateTime(StartDate, { useShortNames: true, excludeTime: true, excludeYear: true });
      return `${cartItemProductName(state, { cartItem })} (${day})`;
    })
    .join('\n');
