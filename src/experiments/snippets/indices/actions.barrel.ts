import * as featureToggleActions from '@/core/features/featureToggle.actions';
import * as formsActions from '@/core/forms/forms.actions';
import * as intentsActions from '@/core/uiSlices/intents.actions';
import * as quantitySelectActions from '@/core/uiSlices/quantitySelect.actions';
import * as simpleToggleActions from '@/core/uiSlices/simpleToggle.actions';
import * as currentRouteActions from '@/core/webPage/currentRoute.actions';
import * as externalNavActions from '@/core/webPage/externalNav.actions';
import * as guestInfoAutofill from '@/shop/cart/guestInfo.autofill';
import * as ancillaryDataActions from '@/shop/catalog/ancillaryData/ancillaryData.actions';
import * as catalogDataActions from '@/shop/catalog/catalogData/catalogData.actions';
import * as favoritedProductsActions from '@/shop/catalog/favoritedProducts/favoritedProducts.actions';
import * as reviewsActions from '@/shop/catalog/productReviews/reviews.actions';
import * as recentProductsActions from '@/shop/catalog/recentProducts/recentProducts.actions';
import * as requestMerchListActions from '@/shop/catalog/requestMerchList/requestMerchList.actions';
import * as siteMetricsActions from '@/shop/catalog/siteMetrics/siteMetrics.actions';
import * as confirmationActions from '@/shop/checkout/confirmation.actions';
import * as sessionActions from '@/shop/checkout/session.actions';
import * as fullTextSearchSuggestActions from '@/shop/search/fullTextSearch/fullTextSearchSuggest.actions';
import * as datePickerActions from '@/shop/search/searchWidget/datePicker.actions';
import * as giftCardActions from '../extras/cart/giftCard.actions';
import * as insuranceOfferActions from '../extras/cart/insuranceOffer.actions';
import * as cartUpsellPanelActions from '../extras/pages/cartUpsellPanel.actions';
import * as indicatorActions from '../extras/pages/indicator.actions';
import * as previewActions from '../extras/pages/preview.actions';
import * as slideshowActions from '../extras/pages/slideshow.actions';
import * as tabsActions from '../extras/pages/tabs.actions';
import * as requestRateCalendarActions from '../extras/product/requestRateCalendar.actions';
import * as airportCodeSuggestActions from '../extras/search/airportCodeSuggest.actions';
import * as fullTextSearchActions from '../extras/search/fullTextSearch.actions';
import * as searchByMapActions from '../extras/search/searchByMap.actions';
import * as cartActions from './cart.actions';
import { createIndex, from } from './createIndex';
import * as myAccountActions from './myAccount.actions';
import * as productDetailsActions from './productDetails.actions';
import * as productSkusActions from './productSkus.actions';
import * as requestSearchResultsActions from './requestSearchResults.actions';
import * as searchWidgetActions from './searchWidget.actions';
import * as seatSelectionFlows from './seatSelection.flows';
import * as skuQuantitiesActions from './skuQuantities.actions';
import * as skuSeatingActions from './skuSeating.actions';

/** The actions that snippets can dispatch, by the names under which they know them. */
// prettier-ignore
export const actionCreators = createIndex(
  from(() => airportCodeSuggestActions, ['getAirportCodes', 'setAirportCode']),
  from(() => ancillaryDataActions, ['getAncillaryData']),
  from(() => cartActions, [
    'PROMO_CODE_ERRORS', '_getSkusWithQuantityEncodedInKeys', '_shiftGuestInfoForm', '_shiftGuestInfoFormRooms',
    'acknowledgeCartAlreadyBookedError', 'acknowledgeCartErrors', 'addToCart', 'addTransportationToCart',
    'applyGiftCard', 'applyPromoCode', 'applyPromoCodeFromFieldKey', 'applyPromoCodeToCart', 'applyPromoCodeWithGA',
    'bookCart', 'createCart', 'createCartWithExistingItems', 'fetchClearSession', 'finalizePayPalBooking',
    'goToBilling', 'goToCart', 'goToOrbelCart', 'goToProductSearchForUnavailble', 'goToZovoruCart',
    'loadAndReplaceCart', 'loadCart', 'proceedToPayment', 'relockSeats', 'removeAirHotelFromCart', 'removeFromCart',
    'removeGiftCard', 'removeInsuranceFromCart', 'removePromoCode', 'removePromoCodeFromCart',
    'removeRoomFromHotelItem', 'removeTransportationFromCart', 'removeZovoruCart', 'resetCart', 'setPaymentType',
    'setSelectedSavedPaymentOption', 'setSelectedSavedPaymentOptionToDefault', 'syncZovoruCart',
    'updateBillingNamesFromGuestInfo', 'updateCartStatus', 'updateCartToMatchStore', 'upgradeRoom', 'validateCart',
  ]),
  from(() => cartUpsellPanelActions, ['setUpsellStep']),
  from(() => catalogDataActions, [
    'getAllProductCatalogData', 'getAllProductCatalogDataWithCaching', 'getProductCatalogData',
  ]),
  from(() => confirmationActions, ['resetConfirmation']),
  from(() => datePickerActions, ['setDateRangeEndDate', 'setDateRangeStartDate', 'setSingleDate']),
  from(() => externalNavActions, ['navigateAfterStateSaved']),
  from(() => favoritedProductsActions, ['toggleFavoritedProduct']),
  from(() => featureToggleActions, ['toggleFeatures']),
  from(() => guestInfoAutofill, ['autofillGuestInfoForCart']),
  from(() => formsActions, [
    'clearFormErrors', 'commitForm', 'overwriteFormValues', 'resetForm', 'setFormFieldError', 'setFormFieldErrorSeen',
    'setFormFocusedField', 'updateFormFieldValue', 'updateFormStatus',
  ]),
  from(() => fullTextSearchActions, ['getFullTextSearch', 'navigateToFullTextSearch']),
  from(() => fullTextSearchSuggestActions, ['getFullTextSearchSuggest', 'resetFullTextSuggestions']),
  from(() => giftCardActions, ['getGiftCards']),
  from(() => indicatorActions, ['resetIndicatorDisplayUntilTime', 'setIndicatorDisplayUntilTime']),
  from(() => insuranceOfferActions, [
    'addInsuranceToCart', 'clearInsuranceOffer', 'getInsuranceOffer', 'getInsuranceOfferForQuery',
    'getRequestKeyFromQuery',
  ]),
  from(() => myAccountActions, [
    'autofillWithUserProfile', 'clearStoredPaymentOption', 'forgotPasswordAction', 'getPaymentOptions',
    'getUserProfile', 'getUserProfileOrders', 'handleForgotPassword', 'handleResetPassword', 'loginWithCreds',
    'loginWithFacebookAndRedirect', 'loginWithFormAndActions', 'loginWithFormAndMemberDealsSignup',
    'loginWithFormAndRedirect', 'loginWithThirdPartyToken', 'logout', 'memberDealsSignUpWithEmail', 'memberDealsSignup',
    'registerProfile', 'registerProfileAction', 'registerProfileAtCheckout', 'registerWithThirdPartyAccount',
    'resetPasswordAction', 'resetPasswordStateAction', 'setLoginReturnUrl', 'setLowestPriceSeen',
    'updateMyAccountStatus', 'updateUserProfile',
  ]),
  from(() => previewActions, ['newPreview', 'togglePreview']),
  from(() => productDetailsActions, [
    'clearCatalogData', 'clearOrderItems', 'displaySpinner', 'findATable', 'getCatalogData', 'getOrderItems',
    'getProductData', 'getProductDetails', 'redirectToGroupTravelPage', 'redirectToSkuSelectionPage', 'setShowMap',
    'updateCartThenNavigate', 'updateRateCalendar',
  ]),
  from(() => reviewsActions, ['getReviewStatistics', 'getReviews']),
  from(() => productSkusActions, [
    'addToCartFromHotelSelection', 'buyNowFromHotelSelection', 'createCartWithSelectedSkus', 'getInsiderSkus',
    'getProductSkus', 'resetSelectedSkuForm', 'setCurrentDateTimeSearch', 'setSelectedDateTime',
    'setSkuFormCartErrorDefinitions',
  ]),
  from(() => quantitySelectActions, ['changeQuantity', 'resetQuantity']),
  from(() => recentProductsActions, ['addRecentProduct', 'getRecentProductsList', 'saveNewRecentProductsMax']),
  from(() => requestMerchListActions, ['getCrossSell', 'getMerchList']),
  from(() => requestRateCalendarActions, ['getRateCalendar']),
  from(() => requestSearchResultsActions, [
    'clearAllFilters', 'clearAndSetFilters', 'clearAndSetFiltersFromUrlParams', 'clearCategoryFilters', 'clearFilters',
    'clearStoredUrlParams', 'doFakeFetching', 'getOptimizedSearchResultsList', 'getSearchResultsList',
    'setFilterSearchResults', 'setFilterSingleDaySearchResults', 'setInplaceSearch', 'setInplaceSearchStatus',
    'setMemberDealsSignUp', 'setSearchMerchListOverride', 'setSearchParams',
  ]),
  from(() => currentRouteActions, ['currentRouteChanged']),
  from(() => searchByMapActions, [
    'clearGeofenceBounds', 'setGeofenceBounds', 'setHoveredProductId', 'setMobileMapOpen',
  ]),
  from(() => searchWidgetActions, [
    'executeLegacySearch', 'formatDateForURL', 'getDateParams', 'getProductSearchSubmitURL', 'getRoomParams',
    'removeSearchHistory', 'saveSearchHistory', 'saveSearchWidget', 'saveSearchWidgetFromForm',
    'zovoruAirHotelRedirect',
  ]),
  from(() => sessionActions, ['resetSession']),
  from(() => simpleToggleActions, ['testables', 'toggle', 'toggleOff', 'toggleOn', 'useMultipleNamesOnCheckout']),
  from(() => siteMetricsActions, ['getProductOrderList', 'getProductViewsItem', 'getPromotionViewsItem']),
  from(() => skuQuantitiesActions, [
    'clearSkuQuantities', 'getQuantityEncodedSkus', 'getSelectedQuantityEncodedSkus',
    'getSelectedQuantityEncodedSkusAndContinue', 'resetSelectionQtyAndTicketTypes', 'selectQuantity',
    'selectTicketType', 'updateItemQuantity', 'updateItemQuantityAction', 'updateSelectedItemQuantitiesAction',
  ]),
  from(() => skuSeatingActions, [
    '_getSeatAvailability', 'clearQuantitiesAndResetSeating', 'getSeatAssignment', 'getSeatAvailability',
    'resetSkuSeating', 'resetTemporarySeats', 'seatClick', 'seatMouseEnter', 'seatMouseLeave', 'setTemporarySeats',
    'ticketTypeMouseEnter', 'ticketTypeMouseLeave', 'unassignSeats', 'unassignSeatsAndRemoveFromCart',
    'unsetTemporarySeats',
  ]),
  from(() => seatSelectionFlows, [
    'addToCartFromAssignedSeating', 'addToCartFromSkuSelection', 'addToCart_goToCart',
    'addToMobileCartFromSkuSelection', 'buyNowFromAssignedSeating', 'buyNowFromSkuSelection',
    'buyNowOrGoToSeatMapModal', 'buyNowOrGoToSeatMapPage', 'closeSeatMap', 'continueFromAssignedSeating',
    'createCart_goToBilling', 'getSeatAssignmentAndAvailability', 'goToSeatMap', 'goToSeatSelection', 'loadSeatMapPage',
    'nonContiguousSeatSelect', 'removeExpiredSeats', 'requestSeatAssignment', 'seatSelect',
    'seatSelectAndContinueToCartOrBilling', 'seatSelectAndContinueToConfirm', 'selectGAAndContine',
    'selectItemQuantity', 'transferSeatsToDate', 'updateQuantityAndRequestNonContiguousSeats',
    'updateQuantityAndRequestSeats',
  ]),
  from(() => slideshowActions, ['nextClickHandler', 'prevClickHandler', 'selectPhoto']),
  from(() => tabsActions, ['selectTab']),
  from(() => intentsActions, ['focusIntent']),
);
