import { fetchErrorIn, isAwaited, type FetchError, type FetchState } from '@/api/search.fetchStates';
import type { OrderItem } from '@/api/types/orderItems';
import type { ProductInfo } from '@/api/types/productSummaries';
import type { Image } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import type { ProductType } from '@/core/config/productTypes';
import { OrbelDate, orbelDateFromServerString } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { getReviewsByProductId } from '@/shop/catalog/productReviews/productReviews.selectors';
import type { DateTimeSearch, SkuQuery } from './productSkus.actions';

/*
 * The ticket types or rooms at hand, as the store holds them, and the product to which they belong.
 */

export const getSkus = (state: AppState): readonly OrderItem[] => state.browse.skuSelection.availability ?? EMPTY_LIST;
export const skuAvailabilitySelector = getSkus;

/** Nothing while others are being loaded, and after that has failed. */
export const loadedSkusQuerySelector = (state: AppState): SkuQuery | undefined =>
  state.browse.skuSelection.loadedSkusKey;
export const getLoadedSkusKey = loadedSkusQuerySelector;

export const getFetchState = (state: AppState): FetchState => state.browse.skuSelection.fetchState;

/** Also before the first load. */
export const isFetching = (state: AppState): boolean => isAwaited(getFetchState(state));

export const getFetchError = (state: AppState): FetchError | false => fetchErrorIn(getFetchState(state));

// Date and time

export const loadedSkusDate = (state: AppState): string | undefined => loadedSkusQuerySelector(state)?.startDateTime;

export const getCurrentDateTimeSearch = (state: AppState): DateTimeSearch =>
  state.browse.skuSelection.currentDateTimeSearch;

export const getSkuSelectionDateTime = (state: AppState): string | undefined =>
  getCurrentDateTimeSearch(state).dateTime;

/** In the form of links. */
export const getSelectedDateTime = (state: AppState): string | undefined =>
  state.browse.skuSelection.currentlySelectedDateTime;

/** The time that the shopper has chosen, else the one for which ticket types were loaded. */
export const getCurrentDate = createSelector(
  [getSelectedDateTime, loadedSkusDate],
  (selected, loaded) => readLinkDate(selected) ?? (loaded ? orbelDateFromServerString(loaded) : undefined),
);

const readLinkDate = (text?: string): OrbelDate | undefined => {
  try {
    return text ? OrbelDate.fromUrl(text) : undefined;
  } catch {
    return undefined;
  }
};

// Product

export const getProductInfo = (state: AppState): ProductInfo => state.browse.skuSelection.productInfo ?? EMPTY_RECORD;
export const getSkuSelectionProductInfo = getProductInfo;

export const getProductId = (state: AppState): Id | undefined => getProductInfo(state).ProductId;
export const getProductName = (state: AppState): string | undefined => getProductInfo(state).ProductName;
export const getProductTypeForSkuSelection = (state: AppState): ProductType | undefined =>
  getProductInfo(state).ProductTypeCode;
export const getHasTimedInventory = (state: AppState): boolean | undefined => getProductInfo(state).HasTimedInventory;
export const getProductAgeRestriction = (state: AppState): string | undefined =>
  getProductInfo(state).AgeRestriction || undefined;
export const getImages = (state: AppState): readonly Image[] =>
  getProductInfo(state).Content?.Images?.Image ?? EMPTY_LIST;

export const seatSelectionEnabled = (state: AppState): boolean | undefined =>
  getProductInfo(state).hasSeatSelectionSupportedSkus;

/** The colours of the seat map, by equivalency key. */
export const skuSectionNameByTicketType = (state: AppState): ProductInfo['ticketTypeToColorCode'] =>
  getProductInfo(state).ticketTypeToColorCode;

export const skuSectionNameBySkuId = (state: AppState, { skuId }: { skuId?: Id }): string | undefined =>
  getProductInfo(state).skuInfo?.[skuId ?? '']?.ColorCode;

interface OfProduct {
  productId?: Id;
}

export const productCustomerRatingSelector = (state: AppState, props: OfProduct): number | undefined =>
  Number(getReviewsByProductId(state, props).AverageOverallRating) || getProductInfo(state).Content?.CustomerRating;

export const productTotalReviewsSelector = (state: AppState, props: OfProduct): number | undefined =>
  getReviewsByProductId(state, props).TotalReviewCount || getProductInfo(state).Content?.CustomerReviewCount;
