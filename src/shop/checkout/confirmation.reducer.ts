import type { BookingResponse } from '@/api/types/orders';
import { type Action, type ActionOf, handleActions } from '@/core/actionKit';
import { FORGET_SHOPPER } from '@/shop/account/myAccount.constants';
import { CONSTANTS } from '@/shop/cart/cart.constants';
import type { cartBooked } from '@/shop/cart/cart.payments';
import { RESET_CONFIRMATION } from './confirmation.constants';

declare module '@/core/store/state' {
  interface AppState {
    confirmation: BookingResponse;
  }
}

const none: BookingResponse = {};

/** The service's response to the last booking. */
export const confirmationReducer = handleActions<
  BookingResponse,
  ActionOf<typeof cartBooked> | Action<typeof RESET_CONFIRMATION | typeof FORGET_SHOPPER>
>(
  {
    [CONSTANTS.BOOK_CART]: {
      next: (_, { payload }) => ({ ...payload }),
      throw: () => none,
    },
    [RESET_CONFIRMATION]: () => none,
    [FORGET_SHOPPER]: () => none,
  },
  none,
);
