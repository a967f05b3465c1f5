import type { AssignedSeat } from '@/api/records/orderItem.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import { printServerDateTime } from '@/core/dates';
import type { AppState } from '@/core/store/state';
import { cartItemProductName } from '@/shop/cart/cartItemName.selectors';

/** For a question about some lines: "Quiet Fox (Sat, Mar 6)", each on a line of its own. */
export const listLines = (state: AppState, lines: readonly OrderItem[]): string =>
  lines
    .map((cartItem) => {
      const { StartDate } = cartItem;
      const day = printServerDateTime(StartDate, { useShortNames: true, excludeTime: true, excludeYear: true });
      return `${cartItemProductName(state, { cartItem })} (${day})`;
    })
    .join('\n');

/** "Section A, Row C, Seat 4" */
export const seatText = ({ section, row, seat }: AssignedSeat): string =>
  [section && `Section ${section}`, row && `Row ${row}`, seat && `Seat ${seat}`].filter(Boolean).join(', ');
