import * as featureToggleSelectors from '@/core/features/featureToggle.selectors';
import * as quantitySelectSelectors from '@/core/uiSlices/quantitySelect.selectors';
import * as ancillaryDataSelectors from '@/shop/catalog/ancillaryData/ancillaryData.selectors';
import * as favoritedProductsSelectors from '@/shop/catalog/favoritedProducts/favoritedProducts.selectors';
import * as fullTextSearchSuggestSelectors from '@/shop/search/fullTextSearch/fullTextSearchSuggest.selectors';
import * as recentProductsSelectors from '../extras/catalog/recentProducts.selectors';
import * as actionCountSelectors from '../extras/pages/actionCount.selectors';
import * as cartUpsellPanelSelectors from '../extras/pages/cartUpsellPanel.selectors';
import * as externalNavSelectors from '../extras/pages/externalNav.selectors';
import * as intlSelectors from '../extras/pages/intl.selectors';
import * as slideshowSelectors from '../extras/pages/slideshow.selectors';
import * as tabsSelectors from '../extras/pages/tabs.selectors';
import * as loaderDisplaySelectors from '../extras/product/loaderDisplay.selectors';
import * as requestRateCalendarSelectors from '../extras/product/requestRateCalendar.selectors';
import * as airportCodeSuggestSelectors from '../extras/search/airportCodeSuggest.selectors';
import * as searchByMapSelectors from '../extras/search/searchByMap.selectors';
import * as seatStateSelectors from '../extras/tickets/seatState.selectors';
import * as cartSelectors from './cart.selectors';
import * as catalogDataSelectors from './catalogData.selectors';
import * as confirmationSelectors from './confirmation.selectors';
import { createIndex, from } from './createIndex';
import * as currentRouteSelectors from './currentRoute.selectors';
import * as dateFieldSelectors from './dateField.selectors';
import * as formsSelectors from './forms.selectors';
import * as insuranceOfferSelectors from './insuranceOffer.selectors';
import * as myAccountSelectors from './myAccount.selectors';
import * as productDetailsSelector from './productDetails.selector';
import * as productReviewsSelectors from './productReviews.selectors';
import * as productSkusSelectors from './productSkus.selectors';
import * as requestMerchListSelectors from './requestMerchList.selectors';
import * as requestSearchResultsSelectors from './requestSearchResults.selectors';
import * as routingSelectors from './routing.selectors';
import * as searchWidgetSelectors from './searchWidget.selectors';
import * as simpleToggleSelectors from './simpleToggle.selectors';
import * as siteMetricsSelectors from './siteMetrics.selectors';
import * as skuQuantitiesOrderSelectors from './skuQuantities.orderSelectors';
import * as skuQuantitiesSelectors from './skuQuantities.selectors';
import * as skuSeatingSelectors from './skuSeating.selectors';

/** The selectors with which snippets read the store. Where several modules use a name, snippets know it by its module. */
// prettier-ignore
export const selectors = createIndex(
  from(() => airportCodeSuggestSelectors, ['airportCodeList', 'airportSuggestState', 'selectedAirportCode']),
  from(() => ancillaryDataSelectors, [
    'aircraftNameById', 'airlineNameById', 'cityName', 'cityNameById', 'data', 'name',
  ]),
  from(() => cartSelectors, [
    'COMFORT_MESSAGES', 'ERROR_TITLE', 'PRICE_CHANGE_FOOTER', 'PRICE_CHANGE_TITLE', 'PRINT_AT_HOME_MESSAGING',
    'airCartItemFirstJourney', 'airCartItemHasSelectedSeats', 'airCartItemJournies', 'airCartItemLastJourney',
    'airCartItemSelectedSeats', 'airCartItemSelectedSeatsPrice', 'airCartItemSupportsSeatSelection',
    'airHotelGuestCount', 'airHotelSearchResultsPathname', 'airHotelTravelInsuranceQuery', 'airlineCodes',
    'allClassesInJourney', 'allSegmentsInJourney', 'appliedGiftCard', 'balanceDue', 'billingMessagesForFirstCartItem',
    'canBeCoveredByInsurance', 'cart', 'cartErrorFooter', 'cartErrorMessage', 'cartErrorTitle',
    'cartErrorsImpressionModelSelector', 'cartErrorsSelector', 'cartHasPromotions', 'cartIdSelector',
    'cartItemByItemIdSelector', 'cartItemHotelCrossOutPrice', 'cartItemImageUrlSelector',
    'cartItemIsBestPriceGuarantee', 'cartItemLocation', 'cartItemProductName', 'cartItemPromotionsSelector',
    'cartItemSkuName', 'cartItemSubtotalsSelector', 'cartItemTotalQuantity', 'cartItemsByProductMapSelector',
    'cartItemsExcludingSupplementaryTypes', 'cartItemsForProductId', 'cartItemsSelector',
    'cartItemsSkuQuantitiesSelector', 'cartStatusSelector', 'cartTotals', 'containsInsurance',
    ['cartContainsOnlyRestaurants', 'containsOnlyRestaurants'], 'containsTourOrAttraction',
    'coveredEventLineItemsSelector', 'detailedHotelPricingSelector', 'eventTravelInsuranceQuery',
    'filterCoveredEventInsuranceItems', 'filteredCartErrors', 'filteredRoomInfo', 'firstAirJourneyLastSegment',
    'firstAirJourneySegment', 'firstAirJourneySegments', 'firstAirJourneySelectedSeats', 'firstCartItemEndDateTime',
    'firstCartItemProductId', 'firstCartItemProductName', 'firstCartItemProductType', 'firstCartItemQuantity',
    'firstCartItemSelector', 'firstCartItemStartDateTime', 'firstItemType', 'firstPromoCodeDetailsSelector',
    'flightChangeLinkPathname', 'freeCancelableItemDetailSelector', 'freeCancelableItemsDetailSelector',
    'freeCancelableItemsSelector', 'getAvailableDropoffLocations', 'getAvailablePickupLocations', 'getDealText',
    'getFirstHotelOrderItemDetail', 'getFlightArrivalInfo', 'getFlightArrivalTimeErrorText',
    'getFlightDepartureTimeErrorText', 'getLimoDepartureTimeErrorText', 'getNumPassengers',
    'getQuantityForInsuranceCartItem', 'getRelockCount', 'getServiceType', 'getTotalWithoutAdditionalCharges',
    'giftCardTotal', 'giftCards', 'hasAirHotel', 'hasCartAlreadyBookedErrorSelector', 'hasCartErrorSelector',
    'hasInstantDelivery', 'hasOpaque', 'hasPriceChanged', 'hasUnavailableCartItems', 'hotelBookingDatesOverlap',
    'hotelChangeLinkPathnames', 'isCartBookedSelector', 'isCartInitialized', 'isCartItemPrintAtHome',
    'isCartReadySelector', 'isModifiedCartReadySelector', 'isPopulatedCartLoadedSelector', 'isProcessingCart',
    'isSingleGuest', 'isTripInsuranceItem', 'itemGuestCountsSelector', 'itemGuestsSelector',
    'itemHasBestRateCharacteristic', 'itemHasOpaqueRateCharacteristic', 'itemHasRateCharacteristic', 'itemLastPurchase',
    'itemRateCharacteristics', 'itemsRelatedToEventInsuranceSelector', 'lastAirJourneyFirstSegment',
    'lastAirJourneyFirstSegments', 'lastAirJourneySelectedSeats', 'lastAirSegment',
    'missingStaticProductDataForCartSelector', 'numTicketsSelector', ['cartOrderProcessingFee', 'orderProcessingFee'],
    'packageTermsAndConditions', 'packageTransformedCartItemsSelector', 'productTypeForCartItem',
    'productTypesForCartItems', 'productTypesForCartItemsExcludingSupplementaryTypes', 'promoCodeIsQualified',
    'promoCodeListSelector', 'promoCodeSelector', 'promoCodeUnqualifiedReason', 'promoCodeValue', 'quantityForCartItem',
    ['cartResortFeeInfo', 'resortFeeInfo'], 'resortFeeInfoForItem', 'resortFeeTotal', 'secondsToSkuExpiration',
    'shouldShowFYBSelector', 'singlePriceForCartItem', 'skuSelectionRouteParams', 'ticketsSelector', 'totalDue',
    'totalDueWithGiftCards', 'totalMinusTravelInsurance', 'totalTravelTime', 'totalTripPrice', 'travelInsuranceQuery',
    'unavailableCartItems', 'unorderedCartItemsSelector', 'userSelectedAssignedSeatingCartItemKeysSelector',
    'userSelectedCartItemKeysSelector', 'userSelectedCartItemsSelector', 'zovoruAssignedSeatingUrlSelector',
  ]),
  from(() => cartUpsellPanelSelectors, ['cartUpsellPanelData', 'cartUpsellPanelStep']),
  from(() => catalogDataSelectors, [
    'catalogCategoriesFilterOptionsSelector', 'categoriesByGroupSelector', 'customerRatingById',
    'customerReviewCountById', 'fromPriceById', 'fullAddressById', 'getCatalogSlideShowImages',
    'getCategoriesFromProducts', ['catalogDataGetFetchError', 'getFetchError'],
    ['catalogDataGetFilterCategoriesWithCondition', 'getFilterCategoriesWithCondition'],
    ['catalogDataGetFilteredCount', 'getFilteredCount'], ['catalogDataGetFilteredItems', 'getFilteredItems'],
    ['catalogDataGetHasTimedInventory', 'getHasTimedInventory'], 'getLastUpdatedByProductType', 'getProductDataById',
    'getProductImageBySizeWithGlobalFallback', 'getProductImages', 'getProductImagesBySize', 'getProductImagesByTag',
    'getProductsByProductType', 'isCatalogDataStale', ['catalogDataIsFetching', 'isFetching'], 'locationById',
    'modalHeaderImageSrc', 'productCategoryNamesById', 'productContentById', 'productDetailsById', 'productInfo',
    'productLocationById', 'productNameById', 'productOperatingHoursById', 'productOperatingHoursByIdAndDay',
    'productRatingById', 'productSelector', 'productTabsInfo', 'productTypeById', 'productsAsArray',
    'productsSortedByCategory', 'propertyNameById', 'shortDescriptionById', 'shouldFetchCatalogData',
  ]),
  from(() => confirmationSelectors, [
    'airItemFromPackage', 'airlineConfirmationNumbers', 'billingInfo', 'catalogDetails', 'catalogProduct',
    'confirmationInsuranceCoveredEventLineItemsSelector', 'confirmationSel', 'containsBarcodes',
    ['confirmationContainsOnlyRestaurants', 'containsOnlyRestaurants'], 'flattenFlights', 'flightPassengers',
    'fulfillmentInfo', 'fullAdultNames', 'getHoursOfOperation', 'getItinerary', 'getSelectedSeatsFromAirItem',
    'getTerms', 'hotelItemFromPackage', 'hotelKeyValues', 'hotelRoomDetails', 'hotelRooms', 'limoInfo', 'mapHref',
    'orderInfo', 'orderItems', ['confirmationOrderProcessingFee', 'orderProcessingFee'], 'packageHotelItems',
    'paymentInfo', 'paymentInfoSummary', 'promoCode', 'promoItemTerms', 'promoName', 'providerName',
    ['confirmationResortFeeInfo', 'resortFeeInfo'], 'shouldShowItinerary', 'termsAndConditionsHref', 'ticketInfo',
    'ticketPickupInstructions', 'ticketsUrl', 'tourKeyValues', 'venueInfo',
  ]),
  from(() => dateFieldSelectors, [
    'dateFieldWithPickerDateSelector', 'dateRangeEndDateFieldMaxDateSelector', 'dateRangeEndDateFieldMinDateSelector',
  ]),
  from(() => seatStateSelectors, ['getSeatState', 'getSkuContainerState', 'seatsGroupedBySkuId']),
  from(() => externalNavSelectors, ['isNavigating']),
  from(() => favoritedProductsSelectors, ['generateProductIsFavorited', 'getFavoritedProducts']),
  from(() => featureToggleSelectors, ['getFeature']),
  from(() => formsSelectors, [
    'AIRPORT_CODE_QUERY_FIELD_KEY', 'FULL_TEXT_SEARCH_QUERY_FIELD_KEY', 'PRODUCT_FULL_TEXT_SEARCH_QUERY_FIELD_KEY',
    'airportCodeSearchForm', 'airportShuttleForm', 'billingForm', 'dateOfBirthErrorMessage', 'emailSignupForm',
    'firstAndLastNameForBilling', 'forgotPasswordForm', 'formFieldErrorsSelector', 'formFieldValueSelector', 'forms',
    'fullTextSearchForm', 'fullTextSearchQueryValue', 'getSelectedNumNights', 'guestInfoForm',
    'guestInfoFormCartItemKey', 'guestInfoFormContactPhoneKey', 'guestInfoFormGuestKey', 'guestInfoFormRoomOptionKey',
    'guestInfoFullName', 'guestNamesDobGenderHaveDuplicates', 'guestNamesHaveDuplicates', 'invalidChildAges',
    'loginForm', 'memberDealsSignupForm', 'profileForm', 'resetPasswordForm', 'restaurantTableSearchCriteria',
    'restaurantTableSearchDateTime', 'restaurantTableSearchForm', 'roomOccupantCounts', 'searchWidgetForm',
    'searchWidgetFormValues', 'signupForm', 'skuForm', 'travelInsuranceForm',
  ]),
  from(() => fullTextSearchSuggestSelectors, [
    'getFullTextSearchSuggestState', 'getFullTextSearchSuggestionsSelector', 'getInplaceSearchSuggestionsIds',
  ]),
  from(() => loaderDisplaySelectors, [
    'shouldDisplayIndicatorSelector', 'shouldDisplayProductDetailsLoader', 'shouldDisplayProductSkusLoader',
  ]),
  from(() => insuranceOfferSelectors, [
    'canOfferInsuranceForCountrySelector', 'countryForInsuranceOfferSelector', 'getDeclinedOffersForBooking',
    'insuranceCopyNamesFromItemIndexSelector', 'insuranceOfferCartItemIdSelector', 'insuranceOfferHTMLSelector',
    'insuranceOfferIdSelector', 'insuranceOfferPricePerPersonSelector', 'insuranceOfferQueryKeySelector',
    'insuranceOfferTotalSelector', 'isInsuranceOfferLoadedSelector', 'isReadyToOfferInsuranceSelector',
    'meetsRequirementsForOfferingInsuranceSelector', 'shouldRemoveInsuranceFromCartSelector',
  ]),
  from(() => intlSelectors, ['getHomeLinksSelector', 'getMsg', 'getMsgByPage', 'getMsgTitle']),
  from(() => myAccountSelectors, [
    'accessToken', 'accessTokenExpiration', 'accountStatus', 'areOrdersReady', 'defaultEmail', 'defaultFirstName',
    'defaultLastName', 'defaultPhone', 'defaultStoredPaymentId', 'getFilteredOrders', 'getOrders',
    'hasPasswordRequestError', 'hasUserProfileError', ['myAccountIsFetching', 'isFetching'], 'isFetchingOrders',
    'isFetchingUserProfile', 'isLoggedInSelector', 'isPasswordRequestComplete', 'isPasswordRequestProcessing',
    'isProcessingLoggingInSelector', 'isUserProfileReady', 'isUserProfileUpdated', 'isUserRegistered',
    'lowestPriceSeenSelector', 'memberDealsSelector', 'myAccount', 'ordersState', 'passwordEmailSelector',
    'passwordState', 'shouldShowMemberDeals', 'shouldShowPasswordForm', 'storedPaymentForId', 'storedPaymentOptions',
    'thirdPartyInfo', 'userProfile', 'userProfileEmailAddresses', 'userProfilePhoneNumbers',
    'userRegisterErrorSelector', 'userRegisterResultSelector',
  ]),
  from(() => productDetailsSelector, [
    'erredWhileFetchingOrderItems', 'eventItemsSupportsAssignedSeats', 'eventItemsSupportsSeatSelection',
    'findDescriptionItemContentByKey', 'findImageBySize', 'findImageByTag',
    'findUnsanitizedDescriptionItemContentByKey', 'getAvailabilityByDay', 'getAvailabilityMetrics', 'getCatalogData',
    'getCategoriesByGroupCode', 'getDefaultTab', 'getDescriptionContentAvailability', 'getDescriptionItems',
    'getDesktopMainImage', 'getEventItemList', 'getEventItemSelectOptions', 'getEventItemsByProduct',
    'getEventItemsDefaultValue', ['productDetailsGetFetchError', 'getFetchError'], 'getFromPricing',
    ['productDetailsGetHasTimedInventory', 'getHasTimedInventory'], 'getHighPrice', 'getHotelBasePrice',
    'getHotelCurrentPrice', 'getHotelFreeCancelable', 'getHotelFreeCancellationDate', 'getHotelMaxGuests',
    'getHotelPriceDiscount', 'getHotelRoomAvailability', 'getHotelRoomCrossOutPrice', 'getHotelRoomDescription',
    'getHotelRoomDetails', 'getHotelRoomImage', 'getHotelRoomInHighDemand', 'getHotelRoomLowestCapacity',
    'getHotelRoomName', 'getHotelRoomPromotion', 'getHotelRoomPromotionDescription', 'getHotelRoomPromotionDetails',
    'getHotelRoomPromotionName', 'getHotelRoomPromotionTerms', 'getHotelRoomPromotionType', 'getHotelRoomQuantity',
    'getHotelRoomTypeOptions', 'getHotelRoomsBySku', 'getHotelRoomsUpgradeOffers', 'getHotelSliceDetails',
    ['productDetailsGetImages', 'getImages'], 'getImagesByTagFactory', 'getImagesForSlideShow', 'getItemByItemId',
    'getItemPrice', 'getItemSoldPercent', 'getLastHotelBooking', 'getLastProductDetailsQuery', 'getLastPurchase',
    'getLocation', 'getLocationAvailability', 'getLowestPriceItem',
    'getLowestQuantityInAggregateForEventItemsWithThreshold', 'getMobileMainImage', 'getMobileSlideshow',
    'getMultimediaContentAvailability', 'getOrderItemAvailability', 'getOrderItems', 'getOrderItemsFetchState',
    'getProductContent', 'getProductDetailDescriptionItemsByKey', 'getProductDetailDescriptionKey',
    'getProductDetailSnippets', 'getProductDetails', 'getProductFeatureFactory', 'getProductFeatures',
    'getProductFeaturesMap', ['productDetailsGetProductId', 'getProductId'],
    ['productDetailsGetProductInfo', 'getProductInfo'], 'getProductOrderCount',
    ['productDetailsGetProductType', 'getProductType'], 'getResortFee', 'getShowMapState', 'getSkuInfo',
    'getSkuInfoById', 'getSkuQuantities', 'getSkuQuantitiesThatMatchRestaurantTableSearchCriteria',
    'getSummaryPanelDetailSnippets', 'getVideos', 'hasAvailability', ['productDetailsIsFetching', 'isFetching'],
    'isLowestPriceSeen', 'makeGetAnySoldForEventItems', 'makeGetLowestQuantityInAggregateForEventItems',
    ['productDetailsProductCustomerRatingSelector', 'productCustomerRatingSelector'],
    'productCustomerRecommendedPctSelector', 'productDetailPageMetaDescriptionSelector',
    'productDetailPageTitleSelector', 'productTotalReviewsSelector',
  ]),
  from(() => productReviewsSelectors, [
    'getAllReviewStatisticsByProductIdFactory', 'getAvgRatingByProductId', 'getHighlightedHotelReviews',
    'getKeyFromReviewStatisticOfProduct', 'getReviewStatisticsByProductId', 'getReviewStatisticsByProductIdFactory',
    'getReviewsByProductId', 'getTopReviews', 'getUniqueStageViewRatingForSku', 'productReviewsSelector',
    'productSecondaryRatingAveragesSelector', 'reviewStatisticsSelector',
  ]),
  from(() => productSkusSelectors, [
    'assignedSeatSkuKeysSelector', 'assignedSeatSkusSelector', 'findProductSkuImage', 'generalAdmissionSkusSelector',
    'getAllSkusAvailability', 'getAvailabilityPriceGap', 'getAvailableSkusItemIds', 'getAvailableSkusList',
    'getBestPriceAnalysisFactory', 'getBestPriceTextFactory', 'getCurrentDate', 'getCurrentDateTimeSearch',
    ['productSkusGetFetchError', 'getFetchError'], 'getFetchState',
    ['productSkusGetHasTimedInventory', 'getHasTimedInventory'], 'getHighestPricedSku',
    ['productSkusGetImages', 'getImages'], 'getInsiderPricing', 'getLastPurchaseTimeOfAllSkus',
    ['getLoadedSkusKey', 'loadedSkusQuerySelector'], 'getMinPurchaseQuantity', 'getOrderedSoldOutSkuList',
    'getOrderedSoldOutSkuListWithLimit', 'getProductAgeRestriction', ['productSkusGetProductId', 'getProductId'],
    ['productSkusGetProductInfo', 'getProductInfo'], 'getProductName', 'getSkuAvailability', 'getSkuByEquivalencyKey',
    'getSkuById', 'getSkuPrice', 'getSkuPriceByEquivalencyKey', 'getSkuQuantityAvailable', 'getSkuSelectionDateTime',
    'getSkuSelectionProductBasePrice', ['getSkuSelectionProductInfo', 'getProductInfo'], 'getSkuTheaterMap', 'getSkus',
    'getSkusByEquivalencyKeys', 'getTotalSeatsAvailableInSkuBySkuId', 'getUnselectedAvailableAndHasAssignedSupportSkus',
    'hasOnlyChildSkuQuantitiesSelector', 'hasSelectedSkuQuantitiesSelector', 'hasUserSelectedAssignedSeatItemsSelector',
    'includesInsiderPromotion', ['productSkusIsFetching', 'isFetching'], 'isInsiderPricingPasswordProtected',
    'loadedSkusDate', 'loadedSkusQuerySelector', 'lowestPriceSkuWithoutMinPurchase', 'maxAvailableTickets',
    'priceSortedAssignedSeatingSkus', ['productSkusProductCustomerRatingSelector', 'productCustomerRatingSelector'],
    ['productSkusProductTotalReviewsSelector', 'productTotalReviewsSelector'], 'seatSelectionEnabled',
    'selectedSkuQuantitiesSelector', 'selectedSkuTotalPriceQtySelector', 'showInsiderPricing',
    'showInsiderPricingInSlice', ['skuAvailabilitySelector', 'getSkus'], 'skuSectionNameBySkuId',
    'skuSectionNameByTicketType', 'skuSupportsAssignedSeats', 'unselectedSkusSelector',
    'userSelectedAssignedSeatItemsSelector',
  ]),
  from(() => quantitySelectSelectors, ['getQuantityByIdWithMin', 'getQuantityComponents']),
  from(() => recentProductsSelectors, [
    'getBrowseState', ['recentProductsGetProducts', 'getProducts'], 'getProductsData', 'getRecentProductIds',
    'getRecentProducts', 'getRecentProductsData', 'getRecentProductsMax', 'getRecentProductsState',
    'isProductIdRecentlySeen',
  ]),
  from(() => requestMerchListSelectors, [
    'getDateRangeByMerchListCode', 'getDistinctMerchListItemIds', 'getMerchListByCodeFactory', 'getMerchListFactory',
    'getMerchListNameByProductType', 'getProductRefInfoByRank', 'getRankedRefProductsByMerchListCodes',
    'getRankedRefProductsForNestedMerchList', 'getRefInfoByIdFactory', 'getTransportationOffer',
    ['requestMerchListIsFetching', 'isFetching'],
  ]),
  from(() => requestRateCalendarSelectors, [
    '_getProductRateCalendar', '_getRateCalendarState', ['requestRateCalendarGetFetchError', 'getFetchError'],
    'getFlattenedRates', 'getResetToggle', ['requestRateCalendarIsFetching', 'isFetching'],
    'lowestPriceFromRateCalendar', 'rateCalendarByProductId', 'rateDateCalendarMap',
  ]),
  from(() => requestSearchResultsSelectors, [
    '_customerRatingForItem', '_ratingTitleDeterminer', 'allAvailableItemsSelector', 'availabilityForProductSelector',
    'categoryCondition', 'currentItemsByProductMapSelector', 'daysAvailableForProductSelector',
    'getAdditionalDateAvailability', 'getAllFilters', 'getApiFiltersForWidgets', 'getCatalogProduct',
    'getCatalogProductContent', 'getCatalogProductImages', 'getCatalogProductLocation', 'getCatalogProductName',
    'getCatalogProductSlideShowImages', 'getCatalogProductType', 'getCatalogProducts',
    ['getCatalogState', 'catalogStateSelector'], 'getCurrentItems', 'getCurrentItemsWithProductCategoryIds',
    'getCurrentSortId', 'getCurrentSortName', 'getDetailsByProductId', 'getDetailsNameMapByProductIdFactory',
    ['requestSearchResultsGetFetchError', 'getFetchError'], 'getFilter',
    ['requestSearchResultsGetFilterCategoriesWithCondition', 'getFilterCategoriesWithCondition'], 'getFilterId',
    ['requestSearchResultsGetFilteredCount', 'getFilteredCount'],
    ['requestSearchResultsGetFilteredItems', 'getFilteredItems'], 'getFilteredProducts', 'getFilters',
    'getInplaceFilteredSearchResults', 'getItems', 'getItemsToggledOptimizedSearchRequest', 'getItemsWithCatalogData',
    'getItemsWithLegacyTransforms', 'getMaxPrice', 'getMaxPriceByPriceStep', 'getMemberDealSelector',
    'getMerchListName', 'getOpaqueItems', 'getOrderedERFItems', 'getOrderedItems', 'getPricingByProductId',
    'getProductAvailabilityMap', 'getProductContentByProductId', 'getProductImagesByProductId',
    ['requestSearchResultsGetProductType', 'getProductType'], ['requestSearchResultsGetProducts', 'getProducts'],
    'getProductsWithAvailability', 'getRouteForProductIdFactory', 'getSearchDates', 'getSearchMerchListByProductType',
    'getSearchResults', 'getSearchResultsSlideShowImages', 'getSearchState', 'getSelectedDate', 'getSortId',
    'getSortedItems', 'hasAnySearchResults', 'includesInsiderPromotions', 'inplaceSearchProductId',
    'inplaceSearchProductList', 'inplaceSearchQuery', 'inplaceSearchState', 'isBookedInLastTwoHours', 'isFakeFetching',
    ['requestSearchResultsIsFetching', 'isFetching'], 'isInplaceSearchActive', 'itemByProductIdSelector',
    'itemsByProductMap', 'itemsWithRatings', 'lastPurchaseTime', 'lookupCurrentItems', 'primaryImageForProductBySize',
    'primaryImageForProductByTag', 'productContent', 'productCustomerRatingFactorySelector', 'productImages',
    'productLocationsSelector', 'productRatingTitleFactorySelector', 'productTotalReviewsFactorySelector',
    'searchCategoriesByGroupSelector', 'searchCategoriesFilterOptionsSelector', 'searchFilterCategoryTitleSelector',
    'supportsPriceRangeFilter', 'timesAvailabileForProductSelector', 'urlFilterOptionsSelector',
  ]),
  from(() => currentRouteSelectors, [
    'currentRouteNameSelector', 'currentRouteSel', 'didVisitRouteSelector', 'getIsStaticPage', 'previousRouteName',
    'previousRoutes',
  ]),
  from(() => routingSelectors, [
    'facebookCodeSelector', 'fromFacebookSelector', 'isBillingPage', 'queryParamsSelector', 'routeSelector',
    'routingLocationKeySelector', 'routingLocationPathNameSelector', 'routingLocationSearchSelector',
    'routingLocationSelector', 'successFromFacebookSelector',
  ]),
  from(() => searchByMapSelectors, [
    'getGeofence', 'getGeofencedFilteredItems', 'getGeofencedFilteredProducts', 'getGeofencedProductsWithAvailability',
    'getHoveredProductId', 'getMobileMapOpen',
  ]),
  from(() => searchWidgetSelectors, [
    'DATE_ERROR_CODES', 'getCategoryId', 'getEndDate', 'getFilterCode', 'getHotelSearchWidgetRoomCount',
    'getPreferredProductId', ['searchWidgetGetProductType', 'getProductType'], 'getRoomOption', 'getSavedRoomQty',
    'getSavedSearchHistory', 'getSearchWidgetForProductType', 'getStartDate', 'getUrlRoomQty',
    'savedSearchWidgetInterval', 'searchWidgetSettings', 'testables', 'urlInterval', 'validateUrlDates',
  ]),
  from(() => actionCountSelectors, ['actionCount']),
  from(() => simpleToggleSelectors, [
    'checkoutItemPerferences', 'multipleCheckoutNames', 'toggleAddTransportationToCart', 'toggleAirportSearchList',
    'toggleBillingHazardousMaterialsModal', 'toggleBillingPrivacyPolicyModal', 'toggleBillingSignInModal',
    'toggleBillingTermsAndConditionsModal', 'toggleBillingTermsOfUseModal', 'toggleCartTimeRemaining',
    'toggleConditionsSel', 'toggleConfOrderItemTermsSel', 'toggleConfirmationOrderItemTermsSel', 'toggleDatePickerSel',
    'toggleExpandedMenuLinksHomePageSel', 'toggleFavoritesPage', 'toggleFlightDetails', 'toggleFlightSelectSeatsModal',
    'toggleFlyoutMenuSel', 'toggleFreeCancelTerms', 'toggleFullTextSearchSel', 'toggleGcOrPromoSel',
    'toggleHeaderOverlay', 'toggleHomeHotelWidgetSel', 'toggleHotelRoomDesc', 'toggleInsiderAccountLogin',
    'toggleInsiderSignInModal', 'toggleModal', 'toggleMoreLessBillingInfoSel', 'togglePrivacySel', 'togglePromoDetail',
    'toggleRecentProducts', 'toggleRedressCheckbox', 'toggleRemoveFromCartModal', 'toggleRemoveRoomFromHotelItem',
    'toggleRestaurantTableSearch', 'toggleRoomInfo', 'toggleSearchByMap', 'toggleSeatConfirmInterstitial', 'toggleSel',
    'toggleSelectSku', 'toggleSignInOrSignUpModal', 'toggleSkuAssignedSeatingOverlay',
    'toggleSkuAssignedSeatingUpsellStep', 'toggleSkuDetail', 'toggleSkuOverlayForAddToCart',
    'toggleSkuOverlayForBuyNow', 'toggleTermsCovid', 'toggleTermsSel', 'toggleTicketQuantitySelection',
    'toggleTicketsSnatchedModal',
  ]),
  from(() => siteMetricsSelectors, [
    'getCurrentViews', 'getCurrentlyCheckingOut', 'getProductOrders', 'getSearchVolumeIncrease', 'getSkuOrders',
    'getSkuWithMaxOrderCountSelector', ['siteMetricsIsFetching', 'isFetching'], 'isMostPopularSkuSelectorFactory',
    'isSkuBookedInNumberOfHours', 'mostPopularSkuSelector', 'productOrderStats', 'productViewsSelector',
    'promotionViewsSelector', 'skuOrderStats',
  ]),
  from(() => skuQuantitiesSelectors, [
    'areThereSelectedSkus', 'assignedSeatSkuQuantitiesSelector', 'generalAdmissionSkuQuantitiesSelector',
    'getPricePerItemOfOneSelectedSku', 'getSelectedQuantity', 'getSelectedSkus', 'getSelectedTicketType',
    'getSelectedTicketTypes', 'getSingleSelectedSkuEquivalencyKey', 'getSingleSelectedSkuQuantity',
    'getTicketTypeQuantityByKey', 'hasOnlyOneSelectedSku', 'selectedAssignedSeatSkuKeysSelector',
    'singleTicketPriceSelector', 'skuDate', 'skuQuantitiesSelector', 'skuQuantitiesSkusSelector',
    'skuQuantityByEquivalencyKeySelector', 'skuQuantityMapSelector', 'ticketDeliveryMethodSelector',
    'totalQuantityAndPriceSelector',
  ]),
  from(() => skuSeatingSelectors, [
    'areTicketTypesLoading', 'areTicketTypesReady', 'areTicketTypesShimmed', 'errorsExist',
    'filteredNonIslandSeatsGroupedByTicketType', 'filteredSeatsGroupedByTicketType', 'getAllAssignedSeatsInfo',
    'getAllUniqueErrorMessages', 'getAssignedSeatIdsByTicketType', 'getAssignedSeatsByTicketType',
    'getAvailableSeatsByTicketType', 'getErrorsByTicketTypeFactory', 'getHoveredSeatTicketTypes',
    'getHoveredTicketInfo', 'getHoveredTicketType', 'getHoveredTicketTypeAssignedSeats',
    'getLargestContiguousSeatBlockByKey', 'getLockedAssignedSeatsByTicketTypeFactory', 'getMaxSeatsInSingleRowOfSku',
    'getMaxSelectable', 'getNonContiguousSeatBlock', 'getNonContiguousSeatBlockIds',
    'getRowOfSkuWithMinimumNumberOfSeats', 'getSeatBlock', 'getSeatBlockIds', 'getSeatById', 'getSeatBySvgKeyFactory',
    'getSeatGroupFactory', 'getSeatGroups', 'getSeatId', 'getSeatTicketTypesById', 'getSeats',
    'getSingleTicketTypeKeyOfHoveredSeat', 'getSvgKeyMap', 'getTicketTypeErrorMap', 'getTicketTypeKeys',
    'getTicketTypes', 'getTicketTypesWithErrors', 'hasAssignedSeatingErrors', 'hasAssignedSeats', 'hasSeatAvailability',
    'hoveredSeatSelector', 'isFallbackFetched', 'isFetchingFallback', 'isHoveringASeat',
    'isNonContiguousSeatHighlighted', 'isSeatAnIsland', 'isSeatAssignedFactory', 'isSeatDimmedFactory',
    'isSeatHighlighted', 'isSeatInHoveredTicketTypeFactory', 'isSeatInSelectedTicketTypeFactory',
    'isTicketTypeLoadingByEquivalencyKeyFactory', 'isTicketTypeReady', 'isTicketTypeShimmed', 'minLockDate',
    'nonIslandSeatsGroupedByTicketType', 'seatMapImageUrlSelector', 'seatsGroupedByTicketType',
    'ticketTypeByEquivalencyKey', 'ticketTypeHasAssignedSeatsFactory', 'ticketTypeKeysWithAssignedSeats',
    'ticketTypeSeatingStatus', 'ticketTypeWithAssignedSeatsByEquivalencyKey', 'ticketTypesWithAssignedSeats',
  ]),
  from(() => skuQuantitiesOrderSelectors, ['getProductTypeForSkuSelection', 'skuQuantitiesForCreateOrderSelector']),
  from(() => slideshowSelectors, ['getCurrentSlideshowIndex', 'getSlideshow']),
  from(() => tabsSelectors, ['getSelectedTab', 'getTabs', 'getTabsThatHaveBeenSelected']),
);
