import { combineReducers } from 'redux';
import { type Action, handleActions, type Reducer } from '@/core/actionKit';
import { experimentReducer } from '@/core/features/experiment.reducer';
import { featureToggleReducer } from '@/core/features/featureToggle.reducer';
import { formsReducer } from '@/core/forms/forms.reducer';
import type { appMessages } from '@/core/intl/app.messages';
import { createIntlReducer } from '@/core/intl/intl.reducer';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { currentRouteReducer } from '@/core/routing/currentRoute.reducer';
import { indicatorReducer } from '@/core/routing/indicator.reducer';
import { intentsReducer } from '@/core/routing/intents.reducer';
import { routingReducer } from '@/core/routing/routing.reducer';
import type { AppState } from '@/core/store/state';
import { previewReducer } from '@/core/uiSlices/preview.reducer';
import { quantitySelectReducer } from '@/core/uiSlices/quantitySelect.reducer';
import { simpleToggleReducer } from '@/core/uiSlices/simpleToggle.reducer';
import { slideshowReducer } from '@/core/uiSlices/slideshow.reducer';
import { tabsReducer } from '@/core/uiSlices/tabs.reducer';
import { isRecord } from '@/core/util/isRecord';
import { mergeDeep } from '@/core/util/mergeDeep';
import { airportCodeSuggestReducer } from '@/retail-travel/airportCodeSuggest/airportCodeSuggest.reducer';
import { ancillaryDataReducer } from '@/retail-travel/ancillaryData/ancillaryData.reducer';
import { CONSTANTS as CART, RESET_SESSION } from '@/retail-travel/cart/cart.constants';
import { cartReducer } from '@/retail-travel/cart/cart.reducer';
import { cartUpsellPanelReducer } from '@/retail-travel/cart/cartUpsellPanel.reducer';
import { confirmationReducer } from '@/retail-travel/cart/confirmation.reducer';
import { insuranceOfferReducer } from '@/retail-travel/cart/insuranceOffer.reducer';
import { catalogDataReducer } from '@/retail-travel/catalogData/catalogData.reducer';
import { externalNavReducer } from '@/retail-travel/externalNav/externalNav.reducer';
import { favoritedProductsReducer } from '@/retail-travel/favoritedProducts/favoritedProducts.reducer';
import { fullTextSearchReducer } from '@/retail-travel/fullTextSearch/fullTextSearch.reducer';
import { fullTextSearchSuggestReducer } from '@/retail-travel/fullTextSearch/fullTextSearchSuggest.reducer';
import { giftCardReducer } from '@/retail-travel/giftCard/giftCard.reducer';
import { myAccountReducer } from '@/retail-travel/myAccount/myAccount.reducer';
import { productDetailsReducer } from '@/retail-travel/productDetails/productDetails.reducer';
import { productReviewsReducer, reviewStatisticsReducer } from '@/retail-travel/productReviews/productReviews.reducer';
import { productSkusReducer } from '@/retail-travel/productSkus/productSkus.reducer';
import { recentProductsReducer } from '@/retail-travel/recentProducts/recentProducts.reducer';
import { requestMerchListReducer } from '@/retail-travel/requestMerchList/requestMerchList.reducer';
import { requestRateCalendarReducer } from '@/retail-travel/requestRateCalendar/requestRateCalendar.reducer';
import { requestSearchResultsReducer } from '@/retail-travel/requestSearchResults/requestSearchResults.reducer';
import { searchByMapReducer } from '@/retail-travel/searchByMap/searchByMap.reducer';
import { searchWidgetReducer } from '@/retail-travel/searchWidget/searchWidget.reducer';
import { siteMetricsReducer } from '@/retail-travel/siteMetrics/siteMetrics.reducer';
import { skuQuantitiesReducer } from '@/retail-travel/skuQuantities/skuQuantities.reducer';
import { skuSeatingReducer } from '@/retail-travel/skuSeating/skuSeating.reducer';
import type { rootReducer } from './native.rootReducer';

declare module '@/core/store/state' {
  interface AppState {
    /** Actions since the start or the last reset of the session. */
    actionCount: number;
    bundleVersion: string;
    legacySupport: { jsessionid: string };
  }
}

/**
 * The one reducer of the store. The names stand in the order in which the pieces are reduced; `extraReducers` come
 * first, and none of them can take the place of one named here.
 */
export function createRootReducer(
  messages: Partial<typeof appMessages>,
  extraReducers: typeof rootReducer,
): Reducer<AppState> {
  const combined: (state: Loose, action: Action) => AppState = combineReducers({
    ...extraReducers,
    search: combineReducers({
      fullTextSearch: fullTextSearchReducer,
      fullTextSearchSuggest: fullTextSearchSuggestReducer,
      giftCard: giftCardReducer,
      requestSearch: requestSearchResultsReducer,
      siteMetrics: siteMetricsReducer,
      airportCodeSuggestions: airportCodeSuggestReducer,
      searchByMap: searchByMapReducer,
      insuranceOffer: insuranceOfferReducer,
    }),
    intl: createIntlReducer(messages),
    currentRoute: currentRouteReducer,
    routing: routingReducer,
    myAccount: myAccountReducer,
    catalog: catalogDataReducer,
    cart: cartReducer,
    confirmation: confirmationReducer,
    ui: combineReducers({
      externalNav: externalNavReducer,
      forms: formsReducer,
      preview: previewReducer,
      quantitySelect: quantitySelectReducer,
      searchWidget: searchWidgetReducer,
      tabs: tabsReducer,
      toggle: simpleToggleReducer,
      slideshow: slideshowReducer,
      indicator: indicatorReducer,
      cartUpsellPanel: cartUpsellPanelReducer,
      intents: intentsReducer,
    }),
    browse: combineReducers({
      productDetails: productDetailsReducer,
      recentProducts: recentProductsReducer,
      skuSelection: productSkusReducer,
      skuQuantities: skuQuantitiesReducer,
      skuSeating: skuSeatingReducer,
    }),
    favoritedProducts: favoritedProductsReducer,
    feature: featureToggleReducer,
    productReviews: productReviewsReducer,
    reviewStatistics: reviewStatisticsReducer,
    merchList: requestMerchListReducer,
    actionCount,
    bundleVersion,
    experiments: experimentReducer,
    rateCalendar: requestRateCalendarReducer,
    ancillaryData: ancillaryDataReducer,
    legacySupport,
  });
  return (state, action) => combined(resetSession(mergeSaved(state, action), action), action);
}

const actionCount: Reducer<number> = (count = 0) => count + 1;

const bundleVersion: Reducer<string> = (version = 'unknown') => version;

const legacySupport = handleActions(
  { [CART.RESET_CART]: (state) => (state.jsessionid ? { jsessionid: '' } : state) },
  { jsessionid: 'unknown' },
);

type Loose = Partial<AppState> | undefined;

/** Lays what the device has kept over the state that the start has made. */
const mergeSaved = (state: Loose, { type, payload }: Action): Loose =>
  type === STORAGE_LOAD && isRecord(payload) ? mergeDeep(state ?? {}, payload) : state;

/** Takes away what belongs to a shopping session, so that its reducers begin anew. */
const resetSession = (state: Loose, { type }: Action): Loose =>
  type === RESET_SESSION ? { ...state, search: undefined, ui: undefined, browse: undefined, actionCount: 0 } : state;
