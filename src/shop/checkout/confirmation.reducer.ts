import type { BookingResponse } from '@/api/types/orders';
import { handleActions } from '@/core/actionKit';
import { RESET_CONFIRMATION } from '../cart/cart.constants';

declare module '@/core/store/state' {
  interface AppState {
    confirmation: BookingResponse;
  }
}

const none: BookingResponse = {};

/** The service's response to the last booking. */
export const confirmationReducer = handleActions<BookingResponse>({ [RESET_CONFIRMATION]: () => none }, none);
