import type { AppState } from '@/core/store/state';

/** Reads a switch of the app, and names it to the actions that flip it: undefined until it is first switched. */
export interface ToggleSelector {
  (state: AppState): boolean | undefined;
  readonly key: string;
}

export const createToggleSelector = (key: string): ToggleSelector =>
  Object.assign((state: AppState) => asSwitch(state.ui.toggle[key]), { key });

/** A selector for each thing of a kind, such as each row of a list. */
const createToggleSelectors = (prefix: string) => (value: string | number) => createToggleSelector(prefix + value);

const asSwitch = (value: unknown) => (typeof value === 'boolean' ? value : undefined);

export const toggleSel = (state: AppState) => state.ui.toggle;

/** Whether each ticket may carry the name of another traveller. */
export const multipleCheckoutNames = (state: AppState) => asSwitch(state.ui.toggle.useMultipleNamesOnCheckout);

export const toggleSkuAssignedSeatingOverlay = createToggleSelector('skuAssignedSeatingOverlay');
export const toggleSkuAssignedSeatingUpsellStep = createToggleSelector('skuAssignedSeatingUpsellStep');
export const toggleSkuOverlayForBuyNow = createToggleSelector('skuOverlayBuyNow');
export const toggleSkuOverlayForAddToCart = createToggleSelector('skuOverlayAddToCart');
export const toggleFlyoutMenuSel = createToggleSelector('FlyoutMenu');
export const toggleHomeHotelWidgetSel = createToggleSelector('homeHotelWidget');
export const toggleExpandedMenuLinksHomePageSel = createToggleSelector('ExpandedMenuLinksHomePage');
export const toggleConditionsSel = createToggleSelector('ToggleBillingConditions');
export const toggleTermsSel = createToggleSelector('ToggleBillingTerms');
export const toggleTermsCovid = createToggleSelector('ToggleBillingCovidTerms');
export const togglePrivacySel = createToggleSelector('ToggleBillingPrivacy');
export const toggleGcOrPromoSel = createToggleSelector('gcOrPromo');
export const toggleMoreLessBillingInfoSel = createToggleSelector('moreLessBillingInfo');
export const toggleConfOrderItemTermsSel = createToggleSelector('ToggleConfOITerms');
export const toggleModal = createToggleSelector('ToggleModal');
export const toggleFreeCancelTerms = createToggleSelector('billingFreeCancelTerms');
export const toggleRecentProducts = createToggleSelector('recentProducts');
export const toggleInsiderSignInModal = createToggleSelector('insiderSignInModal');
export const toggleInsiderAccountLogin = createToggleSelector('insiderAccountLogin');
export const toggleRestaurantTableSearch = createToggleSelector('restaurantTableSearch');
export const toggleHeaderOverlay = createToggleSelector('headerDepth');
export const toggleFavoritesPage = createToggleSelector('favoritesPage');
export const toggleRemoveRoomFromHotelItem = createToggleSelector('removeRoomFromHotelItem');
export const toggleAirportSearchList = createToggleSelector('airportSearchList');
export const toggleFlightSelectSeatsModal = createToggleSelector('flightSelectSeatsModal');
export const toggleSeatConfirmInterstitial = createToggleSelector('seatConfirmInterstitial');
export const toggleTicketQuantitySelection = createToggleSelector('ticketQuantitySelection');
export const toggleBillingSignInModal = createToggleSelector('billingSignInModal');
export const toggleBillingTermsAndConditionsModal = createToggleSelector('billingTermsAndConditionsModal');
export const toggleBillingTermsOfUseModal = createToggleSelector('billingTermsOfUseModal');
export const toggleBillingPrivacyPolicyModal = createToggleSelector('billingPrivacyPolicyModal');
export const toggleBillingHazardousMaterialsModal = createToggleSelector('billingHazardousMaterialsModal');
export const toggleAddTransportationToCart = createToggleSelector('addTransportationToCart');
export const toggleTicketsSnatchedModal = createToggleSelector('ticketsSnatched');
export const toggleCartTimeRemaining = createToggleSelector('displayCartTimeRemaining');
export const toggleSearchByMap = createToggleSelector('searchByMap');
export const toggleSignInOrSignUpModal = createToggleSelector('signInOrSignUpModal');

export const toggleRemoveFromCartModal = createToggleSelectors('removeFromCartModal:');
/** The free-text search of a kind of product, or the one over all of them. */
export const toggleFullTextSearchSel = (searchType: string = 'global') => createToggleSelector(`fts:${searchType}`);

export const checkoutItemPerferences = createToggleSelectors('checkoutItemPreference');
export const toggleConfirmationOrderItemTermsSel = createToggleSelector;
export const toggleDatePickerSel = createToggleSelectors('datePicker:');
export const toggleHotelRoomDesc = createToggleSelectors('hotelRoomDesc:');
export const togglePromoDetail = createToggleSelectors('promoDetail:');
export const toggleSelectSku = createToggleSelectors('selectSku:');
export const toggleSkuDetail = createToggleSelectors('skuDetail:');
export const toggleRoomInfo = createToggleSelectors('roomInfo');
export const toggleFlightDetails = createToggleSelectors('flightDetails:');
export const toggleRedressCheckbox = createToggleSelectors('redressCheckbox:');
