import { createActionThunk, type StoreApi } from '@/core/actionKit';
import { resetCart } from '../cart/cart.load';
import { resetConfirmation } from './confirmation.actions';
import { RESET_SESSION } from './session.constants';

/** Ends a shopping session: the order goes, and with it all that was searched, browsed and typed for it. */
export const resetSession = createActionThunk(RESET_SESSION, ({ dispatch }: StoreApi) => {
  dispatch(resetCart());
  dispatch(resetConfirmation());
});
