import type { Image } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { orbelDateFromServerString } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { getReviewsByProductId } from '@/shop/catalog/productReviews/productReviews.selectors';
import {
  getProductInfo,
  getSelectedDateTime,
  loadedSkusDate,
  readLinkDate,
} from '@/shop/tickets/productSkus/loadedSkus.selectors';
import type { DateTimeSearch } from '@/shop/tickets/productSkus/productSkus.actions';

/*
 * The product whose ticket types or rooms are at hand, and the time for which they are.
 */

export const getCurrentDateTimeSearch = (state: AppState): DateTimeSearch =>
  state.browse.skuSelection.currentDateTimeSearch;

export const getSkuSelectionDateTime = (state: AppState): string | undefined =>
  getCurrentDateTimeSearch(state).dateTime;

/** The time that the shopper has chosen, else the one for which ticket types were loaded. */
export const getCurrentDate = createSelector(
  [getSelectedDateTime, loadedSkusDate],
  (selected, loaded) => readLinkDate(selected) ?? (loaded ? orbelDateFromServerString(loaded) : undefined),
);

export const getHasTimedInventory = (state: AppState): boolean | undefined => getProductInfo(state).HasTimedInventory;

export const getProductAgeRestriction = (state: AppState): string | undefined =>
  getProductInfo(state).AgeRestriction || undefined;

export const getImages = (state: AppState): readonly Image[] =>
  getProductInfo(state).Content?.Images?.Image ?? EMPTY_LIST;

export const seatSelectionEnabled = (state: AppState): boolean | undefined =>
  getProductInfo(state).hasSeatSelectionSupportedSkus;

/** The colour on the seat map. */
export const skuSectionNameBySkuId = (state: AppState, { skuId }: { skuId?: Id }): string | undefined =>
  getProductInfo(state).skuInfo?.[skuId ?? '']?.ColorCode;

interface OfProduct {
  productId?: Id;
}

export const productCustomerRatingSelector = (state: AppState, props: OfProduct): number | undefined =>
  Number(getReviewsByProductId(state, props).AverageOverallRating) || getProductInfo(state).Content?.CustomerRating;

export const productTotalReviewsSelector = (state: AppState, props: OfProduct): number | undefined =>
  getReviewsByProductId(state, props).TotalReviewCount || getProductInfo(state).Content?.CustomerReviewCount;
