import { combineReducers } from 'redux';
import { type Action, handleActions, type Reducer } from '@/core/actionKit';
import { experimentReducer } from '@/core/features/experiment.reducer';
import { featureToggleReducer } from '@/core/features/featureToggle.reducer';
import { formsReducer } from '@/core/forms/forms.reducer';
import type { appMessages } from '@/core/intl/app.messages';
import { createIntlReducer } from '@/core/intl/intl.reducer';
import { createLogger } from '@/core/logger/logger';
import { mergeSaved } from '@/core/persistence/mergeSaved';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import type { AppState } from '@/core/store/state';
import { intentsReducer } from '@/core/uiSlices/intents.reducer';
import { quantitySelectReducer } from '@/core/uiSlices/quantitySelect.reducer';
import { simpleToggleReducer } from '@/core/uiSlices/simpleToggle.reducer';
import { isRecord } from '@/core/util/isRecord';
import { currentRouteReducer } from '@/core/webPage/currentRoute.reducer';
import { externalNavReducer } from '@/core/webPage/externalNav.reducer';
import { routingReducer } from '@/core/webPage/routing.reducer';
import { giftCardReducer } from '@/experiments/snippets/extras/cart/giftCard.reducer';
import { cartUpsellPanelReducer } from '@/experiments/snippets/extras/pages/cartUpsellPanel.reducer';
import { indicatorReducer } from '@/experiments/snippets/extras/pages/indicator.reducer';
import { previewReducer } from '@/experiments/snippets/extras/pages/preview.reducer';
import { slideshowReducer } from '@/experiments/snippets/extras/pages/slideshow.reducer';
import { tabsReducer } from '@/experiments/snippets/extras/pages/tabs.reducer';
import { requestRateCalendarReducer } from '@/experiments/snippets/extras/product/requestRateCalendar.reducer';
import { airportCodeSuggestReducer } from '@/experiments/snippets/extras/search/airportCodeSuggest.reducer';
import { fullTextSearchReducer } from '@/experiments/snippets/extras/search/fullTextSearch.reducer';
import { searchByMapReducer } from '@/experiments/snippets/extras/search/searchByMap.reducer';
import { myAccountReducer } from '@/shop/account/myAccount.reducer';
import { CONSTANTS as CART } from '@/shop/cart/cart.constants';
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
import { RESET_SESSION } from '@/shop/checkout/session.constants';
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

const logger = createLogger('orbel-app-adnz-native.rootReducer');

/** Puts the state back to what it was before anything was saved or chosen. Only theme and experiments' flags stay. */
export const START_AFRESH = 'START_AFRESH';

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

  return (state, action) => {
    if (action.type === STORAGE_LOAD) return loadSaved(combined, state ?? combined(state, action), action);
    if (action.type === START_AFRESH)
      return combined({ transition: state?.transition, feature: state?.feature }, action);
    return combined(resetSession(state, action), action);
  };
}

const actionCount: Reducer<number> = (count = 0) => count + 1;

const bundleVersion: Reducer<string> = (version = 'unknown') => version;

const legacySupport = handleActions(
  { [CART.RESET_CART]: (state) => (state.jsessionid ? { jsessionid: '' } : state) },
  { jsessionid: 'unknown' },
);

type Loose = Partial<AppState> | undefined;

/** Lays what the device has kept over the state. A member of a branch on which a reducer fails is left out. */
const loadSaved = (reduce: (state: AppState, action: Action) => AppState, state: AppState, action: Action) => {
  const load = (held: AppState, saved: unknown) => reduce(mergeSaved(held, saved), action);
  try {
    return load(state, action.payload);
  } catch {
    return membersOfBranches(action.payload).reduce((held, { path, saved }) => {
      try {
        return load(held, saved);
      } catch (reason) {
        logger.error('Saved state on which a reducer fails is left out:', path, reason);
        return held;
      }
    }, state);
  }
};

/** Each as a state that holds nothing else. */
const membersOfBranches = (saved: unknown) =>
  Object.entries(isRecord(saved) ? saved : {}).flatMap(([name, branch]) => {
    if (!isRecord(branch)) return [{ path: name, saved: { [name]: branch } }];
    return Object.entries(branch).map(([key, value]) => ({
      path: `${name}.${key}`,
      saved: { [name]: { [key]: value } },
    }));
  });

/** Takes away what belongs to a shopping session, so that its reducers begin anew. */
const resetSession = (state: Loose, { type }: Action): Loose =>
  type === RESET_SESSION ? { ...state, search: undefined, ui: undefined, browse: undefined, actionCount: 0 } : state;
