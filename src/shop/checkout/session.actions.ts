import { createAction, createActionThunk, type StoreApi } from '@/core/actionKit';
import { CONSTANTS, RESET_CONFIRMATION, RESET_SESSION } from '../cart/cart.constants';

export { RESET_CONFIRMATION, RESET_SESSION };

export const resetCart = createAction(CONSTANTS.RESET_CART);
export const resetConfirmation = createAction(RESET_CONFIRMATION);

/** Ends a shopping session: the order goes, and with it all that was searched, browsed and typed for it. */
export const resetSession = createActionThunk(RESET_SESSION, ({ dispatch }: StoreApi) => {
  dispatch(resetCart());
  dispatch(resetConfirmation());
});
