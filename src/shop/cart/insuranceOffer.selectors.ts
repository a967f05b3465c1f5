import { isAirHotelItem } from '@/api/records/orderItem.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import { PRODUCT_TYPE, type ProductType } from '@/core/config/productTypes';
import { billingForm, guestInfoForm } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';
import { guestInfoFormGuestKey } from '@/shop/account/travelers.selectors';
import { getSearchState } from '@/shop/search/requestSearchResults/searchState.selectors';
import { cartItemsSelector, containsInsurance, productTypesForCartItems } from './cart.selectors';
import { STATE_VALIDATED } from './cart.states';
import type { InsuranceOfferState } from './insuranceOffer.reducer';
import { isHotelItem, isTripInsuranceItem } from './lines/cartItem.selectors';

// The offer

export const offerIn = (state: AppState): Partial<InsuranceOfferState> =>
  getSearchState(state).insuranceOffer ?? EMPTY_RECORD;

export const insuranceOfferCartItemIdSelector = (state: AppState) => offerIn(state).itemId;

// Who and what can be insured

const coveredTypes: readonly unknown[] = [
  PRODUCT_TYPE.AIR,
  PRODUCT_TYPE.ATTRACTION,
  PRODUCT_TYPE.CLUB,
  PRODUCT_TYPE.SHOW,
  PRODUCT_TYPE.TOUR,
];

export const canBeCoveredByInsurance = (productType?: ProductType): boolean => coveredTypes.includes(productType);

/** The place of the item whose travelers are insured: the package or else the first event. Below zero without either. */
export const insuredItemIndex = (items: readonly OrderItem[]): number => {
  const packageIndex = items.findIndex(isAirHotelItem);
  if (packageIndex >= 0) return packageIndex;
  return items.findIndex((item) => !isTripInsuranceItem(item) && !isHotelItem(item));
};

/** The home of the first passenger; without a flight that of the card. */
export const countryForInsuranceOfferSelector = (state: AppState): unknown => {
  const packageIndex = cartItemsSelector(state).findIndex(isAirHotelItem);
  if (packageIndex < 0) return billingForm(state).values.ccCountry;
  return guestInfoForm(state).values[`${guestInfoFormGuestKey(packageIndex, 0, undefined, true)}.Country`];
};

export const canOfferInsuranceForCountrySelector = (state: AppState): boolean =>
  countryForInsuranceOfferSelector(state) === 'US';

export const meetsRequirementsForOfferingInsuranceSelector = (state: AppState): boolean =>
  canOfferInsuranceForCountrySelector(state) && productTypesForCartItems(state).some(canBeCoveredByInsurance);

/** The service has to know of an offer that the shopper has not taken. */
export const getDeclinedOffersForBooking = (state: AppState) => {
  const itemId = insuranceOfferCartItemIdSelector(state);
  const isDeclined =
    state.cart.status === STATE_VALIDATED &&
    !containsInsurance(state) &&
    meetsRequirementsForOfferingInsuranceSelector(state);
  if (!itemId || !isDeclined) return undefined;
  const offer = { '@ItemId': itemId, '@xsi.type': 'TripInsuranceOrderItem' };
  return { DeclinedOffer: [{ OrderItems: { OrderItem: [offer] } }] };
};
