import { createAction, createActionThunk, type StoreApi } from '@/core/actionKit';
import { resetCart } from '../cart/cart.load';
import { RESET_CONFIRMATION } from './confirmation.constants';
import { RESET_SESSION } from './session.constants';

export { RESET_CONFIRMATION, RESET_SESSION };

export const resetConfirmation = createAction(RESET_CONFIRMATION);

/** Ends a shopping session: the order goes, and with it all that was searched, browsed and typed for it. */
export const resetSession = createActionThunk(RESET_SESSION, ({ dispatch }: StoreApi) => {
  dispatch(resetCart());
  dispatch(resetConfirmation());
});
