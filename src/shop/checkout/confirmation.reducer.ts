import type { BookingResponse } from '@/api/types/orders';
import { handleActions } from '@/core/actionKit';
import { FORGET_SHOPPER } from '@/shop/account/myAccount.constants';
import { RESET_CONFIRMATION } from './confirmation.constants';

declare module '@/core/store/state' {
  interface AppState {
    confirmation: BookingResponse;
  }
}

const none: BookingResponse = {};

/** The service's response to the last booking. */
export const confirmationReducer = handleActions<BookingResponse>(
  { [RESET_CONFIRMATION]: () => none, [FORGET_SHOPPER]: () => none },
  none,
);
