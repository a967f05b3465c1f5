import { STATE_COMPLETE } from '@/api/search.fetchStates';
import type { AppState } from '@/core/store/state';
import { cartItemsSelector, containsInsurance } from '@/shop/cart/cart.selectors';
import { STATE_BOOKED, STATE_VALIDATED } from '@/shop/cart/cart.states';
import {
  canOfferInsuranceForCountrySelector,
  insuredItemIndex,
  meetsRequirementsForOfferingInsuranceSelector,
  offerIn,
} from '@/shop/cart/insuranceOffer.selectors';
import { isCartReadySelector } from './cartState.selectors';

export const insuranceOfferQueryKeySelector = (state: AppState) => offerIn(state).key;
export const insuranceOfferHTMLSelector = (state: AppState) => offerIn(state).offerHTML;
export const insuranceOfferIdSelector = (state: AppState) => offerIn(state).offerId;

export const insuranceOfferPricePerPersonSelector = (state: AppState) => offerIn(state).pricePerPerson;
export const insuranceOfferTotalSelector = (state: AppState) => offerIn(state).total;
export const isInsuranceOfferLoadedSelector = (state: AppState): boolean =>
  offerIn(state).fetchState === STATE_COMPLETE;

export const insuranceCopyNamesFromItemIndexSelector = (state: AppState): number =>
  insuredItemIndex(cartItemsSelector(state));

export const shouldRemoveInsuranceFromCartSelector = (state: AppState): boolean =>
  containsInsurance(state) && !canOfferInsuranceForCountrySelector(state);

export const isReadyToOfferInsuranceSelector = (state: AppState): boolean =>
  isCartReadySelector(state) &&
  state.cart.status !== STATE_VALIDATED &&
  state.cart.status !== STATE_BOOKED &&
  meetsRequirementsForOfferingInsuranceSelector(state);
