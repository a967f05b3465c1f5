import { handleActions } from '@/core/actionKit';

declare module '@/core/store/state' {
  interface SearchState {
    insuranceOffer: object;
  }
}

/** The trip insurance offered for the cart. */
export const insuranceOfferReducer = handleActions<object>({}, {});
