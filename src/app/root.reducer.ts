import { combineReducers } from 'redux';
import { type Action, handleActions, type Reducer } from '@/core/actionKit';
import { experimentReducer } from '@/core/features/experiment.reducer';
import { featureToggleReducer } from '@/core/features/featureToggle.reducer';
import { formsReducer } from '@/core/forms/forms.reducer';
import type { appMessages } from '@/core/intl/app.messages';
import { createIntlReducer } from '@/core/intl/intl.reducer';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import type { AppState } from '@/core/store/state';
import { intentsReducer } from '@/core/uiSlices/intents.reducer';
import { quantitySelectReducer } from '@/core/uiSlices/quantitySelect.reducer';
import { simpleToggleReducer } from '@/core/uiSlices/simpleToggle.reducer';
import { isRecord } from '@/core/util/isRecord';
import { mergeDeep } from '@/core/util/mergeDeep';
import { currentRouteReducer } from '@/core/webPage/currentRoute.reducer';
import { externalNavReducer } from '@/core/webPage/externalNav.reducer';
import { routingReducer } from '@/core/webPage/routing.reducer';
import { airportCodeSuggestReducer } from '@/experiments/snippets/extras/airportCodeSuggest.reducer';
import { cartUpsellPanelReducer } from '@/experiments/snippets/extras/cartUpsellPanel.reducer';
import { fullTextSearchReducer } from '@/experiments/snippets/extras/fullTextSearch.reducer';
import { giftCardReducer } from '@/experiments/snippets/extras/giftCard.reducer';
import { indicatorReducer } from '@/experiments/snippets/extras/indicator.reducer';
import { previewReducer } from '@/experiments/snippets/extras/preview.reducer';
import { requestRateCalendarReducer } from '@/experiments/snippets/extras/requestRateCalendar.reducer';
import { searchByMapReducer } from '@/experiments/snippets/extras/searchByMap.reducer';
import { slideshowReducer } from '@/experiments/snippets/extras/slideshow.reducer';
import { tabsReducer } from '@/experiments/snippets/extras/tabs.reducer';
import { myAccountReducer } from '@/shop/account/myAccount.reducer';
import { CONSTANTS as CART, RESET_SESSION } from '@/shop/cart/cart.constants';
import { cartReducer } from '@/shop/cart/cart.reducer';
import { insuranceOfferReducer } from '@/shop/cart/insuranceOffer.reducer';
import { ancillaryDataReducer } from '@/shop/catalog/ancillaryData/ancillaryData.reducer';
import { catalogDataReducer } from '@/shop/catalog/catalogData/catalogData.reducer';
import { favoritedProductsReducer } from '@/shop/catalog/favoritedProducts/favoritedProducts.reducer';
import { productReviewsReducer, reviewStatisticsReducer } from '@/shop/catalog/productReviews/productReviews.reducer';
import { recentProductsReducer } from '@/shop/catalog/recentProducts/recentProducts.reducer';
import { requestMerchListReducer } from '@/shop/catalog/requestMerchList/requestMerchList.reducer';
import { siteMetricsReducer } from '@/shop/catalog/siteMetrics/siteMetrics.reducer';
import { confirmationReducer } from '@/shop/checkout/confirmation.reducer';
import { productDetailsReducer } from '@/shop/product/productDetails.reducer';
import { fullTextSearchSuggestReducer } from '@/shop/search/fullTextSearch/fullTextSearchSuggest.reducer';
import { requestSearchResultsReducer } from '@/shop/search/requestSearchResults/requestSearchResults.reducer';
import { searchWidgetReducer } from '@/shop/search/searchWidget/searchWidget.reducer';
import { productSkusReducer } from '@/shop/tickets/productSkus/productSkus.reducer';
import { skuQuantitiesReducer } from '@/shop/tickets/skuQuantities/skuQuantities.reducer';
import { skuSeatingReducer } from '@/shop/tickets/skuSeating/skuSeating.reducer';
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
