import { createToggleSelector, createToggleSelectors } from '@/core/uiSlices/simpleToggle.selectors';

export const toggleSkuAssignedSeatingOverlay = createToggleSelector('skuAssignedSeatingOverlay');
export const toggleSkuAssignedSeatingUpsellStep = createToggleSelector('skuAssignedSeatingUpsellStep');
export const toggleSkuOverlayForBuyNow = createToggleSelector('skuOverlayBuyNow');

export const toggleFlyoutMenuSel = createToggleSelector('FlyoutMenu');
export const toggleHomeHotelWidgetSel = createToggleSelector('homeHotelWidget');
export const toggleExpandedMenuLinksHomePageSel = createToggleSelector('ExpandedMenuLinksHomePage');
export const toggleConditionsSel = createToggleSelector('ToggleBillingConditions');
export const toggleTermsSel = createToggleSelector('ToggleBillingTerms');
export const toggleTermsCovid = createToggleSelector('ToggleBillingCovidTerms');
export const togglePrivacySel = createToggleSelector('ToggleBillingPrivacy');
export const toggleGcOrPromoSel = createToggleSelector('gcOrPromo');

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

export const checkoutItemPerferences = createToggleSelectors('checkoutItemPreference');
export const toggleConfirmationOrderItemTermsSel = createToggleSelectors('');

export const toggleHotelRoomDesc = createToggleSelectors('hotelRoomDesc:');
export const togglePromoDetail = createToggleSelectors('promoDetail:');

export const toggleSkuDetail = createToggleSelectors('skuDetail:');
export const toggleRoomInfo = createToggleSelectors('roomInfo');
export const toggleFlightDetails = createToggleSelectors('flightDetails:');
export const toggleRedressCheckbox = createToggleSelectors('redressCheckbox:');
