import { createAction, type Action, type StoreApi } from '@/core/actionKit';
import { PRODUCT_TYPE } from '@/core/constants/productTypes';
import { addDays, convertServerDateTime, getPacificOrbelDate, MILLIS_IN, OrbelDate } from '@/core/dates';
import { restaurantTableSearchCriteria, restaurantTableSearchDateTime } from '@/core/forms/forms.selectors';
import { push } from '@/core/routing/routerActions';
import { toggleRestaurantTableSearch } from '@/core/toggles/simpleToggle.selectors';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { getProductDetails as requestProductDetails } from '@/retail-travel/apis/api.facade';
import { STATE_ERROR_SEEN } from '@/retail-travel/apis/cart.states';
import type { CatalogQuery } from '@/retail-travel/apis/dromethApi';
import type { ProductInfo, SearchQuery, SearchResult, SkuQuantity } from '@/retail-travel/apis/types';
import { updateCartStatus } from '@/retail-travel/cart/cart.actions';
import { hasCartErrorSelector, isModifiedCartReadySelector } from '@/retail-travel/cart/cart.selectors';
import { getProductByProductIdOrUrl, type CatalogRecord } from '@/retail-travel/catalogData/catalogData.api';
import { addRecentProduct } from '@/retail-travel/recentProducts/recentProducts.actions';
import { updateRateCalendar } from '@/retail-travel/requestRateCalendar/updateRateCalendar';
import { getSearchMerchListByProductType } from '@/retail-travel/lists/searchState.selectors';
import { CONSTANTS } from './productDetails.constants';
import type { ProductDetailsQuery } from './productDetails.types';
import { getProductId, getProductState } from './productState.selectors';
import { getSkuQuantitiesThatMatchRestaurantTableSearchCriteria } from './restaurantTables.selectors';

export { CONSTANTS, updateRateCalendar };

// Opening a product

const productDetails = createAction(
  CONSTANTS.GET_PRODUCT_DETAILS,
  (answer: Promise<SearchResult>, _: SearchQuery) => answer,
  (_, query) => query,
);

/** The product with its offers between two days. */
export const getProductData =
  ({ prefetch = false, addRecentProduct: isRecent = false, ...query }: ProductDetailsQuery, productType?: string) =>
  ({ dispatch }: StoreApi) => {
    const answer = requestProductDetails(query, productType);
    if (isRecent) dispatch(addRecentProduct(query));
    if (!prefetch) return productDetails(answer, query);
    // Nobody waits for it: whoever opens the product will ask again.
    answer.catch(() => undefined);
    return { type: CONSTANTS.NOOP, payload: undefined, error: undefined };
  };

/** How many days are shown from a first day on which something can be had. */
const DAYS_FROM_FIRST_AVAILABLE = 30;

/** The same; when nothing can be had on those days, the offers from the first day on which there is something. */
export const getProductDetails =
  (
    query: ProductDetailsQuery,
    productType?: string,
    {
      skipFirstAvailableDefault = false,
      getProductDataAction = getProductData,
      getSearchMerchListByProductTypeSelector = getSearchMerchListByProductType,
    }: {
      skipFirstAvailableDefault?: boolean;
      getProductDataAction?: typeof getProductData;
      getSearchMerchListByProductTypeSelector?: typeof getSearchMerchListByProductType;
    } = {},
  ) =>
  async ({ dispatch, getState }: StoreApi) => {
    const merchListName = getSearchMerchListByProductTypeSelector(getState())({
      productType: productType ?? query.productType,
      defaultMerchList: query.defaultMerchList,
    });
    const namedQuery = { ...query, merchListName };
    query.handleAnalyticsPageview?.(undefined, { merchListName });

    const answered = dispatch(getProductDataAction(namedQuery, productType));
    const { latest } = getProductState(getState());
    const result = await answered;

    const first = result.error ? undefined : firstAvailableDay(result.payload?.productInfo);
    const isLater = first && query.endDate && first > OrbelDate.fromApi(query.endDate);
    const isWanted = getProductState(getState()).latest === latest;
    if (!isLater || !isWanted || skipFirstAvailableDefault) return result;
    const days = { startDate: first.toApi(), endDate: addDays(first, DAYS_FROM_FIRST_AVAILABLE).toApi() };
    return getProductDataAction({ ...namedQuery, ...days }, productType);
  };

/** None for a hotel: its rooms are for the nights that the shopper chose, and for no others. */
const firstAvailableDay = (product?: ProductInfo): OrbelDate | undefined => {
  const text = product?.ProductAvailability?.[0]?.FirstAvailability;
  if (!text || product?.ProductTypeCode === PRODUCT_TYPE.HOTEL) return undefined;
  const { year, month, day } = convertServerDateTime(text);
  return new OrbelDate(year, Number(month) - 1, day);
};

const catalogData = createAction(
  CONSTANTS.GET_CATALOG_DATA,
  (answer: Promise<CatalogRecord | undefined>, _: CatalogQuery) => answer,
  (_, query) => query,
);

/** Products that are not sold through the app, or what the catalogue tells of several at once. */
export const getCatalogData =
  (query: CatalogQuery & { addRecentProduct?: boolean }) =>
  ({ dispatch }: StoreApi) => {
    const answer = getProductByProductIdOrUrl(query);
    if (query.addRecentProduct && !Array.isArray(query.productId)) {
      const startDate = getPacificOrbelDate().toApi();
      const endDate = getPacificOrbelDate({ offsetMilliseconds: MILLIS_IN.y }).toApi();
      dispatch(addRecentProduct({ productId: query.productId, startDate, endDate }));
    }
    return catalogData(answer, query);
  };

export const clearCatalogData = createAction(CONSTANTS.CLEAR_CATALOG_DATA);

export const setMap = (isShown: boolean): boolean => isShown;
export const setShowMap = createAction(CONSTANTS.SHOW_MAP, setMap);

// A table in a restaurant

export const getOrderItems = createAction(
  CONSTANTS.GET_ORDER_ITEMS,
  (query: SearchQuery) => requestProductDetails(query),
  (query) => query,
);

export const clearOrderItems = createAction(CONSTANTS.CLEAR_ORDER_ITEMS);

const noop = createAction(CONSTANTS.NOOP, () => null);

export const displaySpinner =
  (show: boolean) =>
  ({ getState }: StoreApi): Action =>
    Boolean(toggleRestaurantTableSearch(getState())) === show ? noop() : toggle(toggleRestaurantTableSearch);

interface Steps {
  updateCart: (skuQuantities: readonly SkuQuantity[]) => Promise<unknown>;
  /** Leaves the page. What it returns is dispatched. */
  navigate: () => Action | void;
}

/** The spinner stays on while the next page opens. */
export const updateCartThenNavigate =
  ({ updateCart, navigate, skuQuantities }: Steps & { skuQuantities: readonly SkuQuantity[] }) =>
  async ({ dispatch, getState }: StoreApi) => {
    dispatch(displaySpinner(true));
    await updateCart(skuQuantities);
    return isModifiedCartReadySelector(getState()) ? navigate() : displaySpinner(false);
  };

/** Puts the table into the cart that fits what the shopper has chosen, when there is exactly one. */
export const findATable =
  ({ updateCart, navigate }: Steps) =>
  async ({ dispatch, getState }: StoreApi) => {
    dispatch(displaySpinner(true));
    if (hasCartErrorSelector(getState())) dispatch(updateCartStatus(STATE_ERROR_SEEN));

    const dateTime = restaurantTableSearchDateTime(getState());
    await dispatch(
      getOrderItems({
        startDateTime: dateTime,
        endDateTime: dateTime,
        quantity: Number(restaurantTableSearchCriteria(getState()).partySize),
        productId: getProductId(getState()),
        sort: { '@By': 'START_DATE' },
      }),
    );
    const skuQuantities = getSkuQuantitiesThatMatchRestaurantTableSearchCriteria(getState());
    return skuQuantities.length === 1
      ? updateCartThenNavigate({ updateCart, navigate, skuQuantities })
      : displaySpinner(false);
  };

// Other pages

/** Larger parties book elsewhere. */
export const redirectToGroupTravelPage = (partySize: string) =>
  partySize === '5' || partySize === '5+' ? push('/groups/grouptravel') : noop();

export const redirectToSkuSelectionPage = ({ params, name }: { params?: object; name: string }) =>
  push({ name, params });
