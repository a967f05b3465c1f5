import { getConfig } from '@/core/config/app.config';
import {
  categoryIdSelector,
  defaultCategoryId,
  defaultSearchDates,
  maxSearchWindow,
  productSpecificKeys,
  searchWidgetConfigForProductType,
  searchWidgetConfigForProductTypeParam,
  searchWidgetDefaults,
} from '@/core/config/productTypeConfig.readers';
import type { ProductType } from '@/core/config/productTypes';
import { getPacificOrbelDate, type OrbelDate } from '@/core/dates';
import { MILLIS_IN } from '@/core/util/time';

export const maxDaysInFuture = (productType: ProductType) =>
  searchWidgetConfigForProductTypeParam(productType)?.MaxDaysInFuture;

export const allowSameDayEndDate = (productType: ProductType) =>
  searchWidgetConfigForProductTypeParam(productType)?.AllowSameDayEndDate;

export const defaultRoomQty = (productType: ProductType) => searchWidgetDefaults(productType)?.roomQty;

/** Whether a row counts down to its last chance to buy, given how many rows above it do. */
export const shouldShowTimer = (
  deadline: OrbelDate | number,
  timersShown: number,
  productType: ProductType,
): boolean => {
  const timer = getConfig([productType, 'deadlineTimer']);
  if (!timer?.enabled) return false;
  const secondsLeft = Math.round((Number(deadline) - getPacificOrbelDate().getTime()) / MILLIS_IN.s);
  return secondsLeft < timer.cutoffSeconds && timersShown < timer.timersToShow;
};

/** The word for a rating: "Excellent". */
export const ratingSelector = (productType?: ProductType, rating?: number): string | undefined =>
  productType && rating
    ? getConfig([productType, 'ratingLevels'])?.find(({ value }) => value < rating)?.message
    : undefined;

/** The web site's name for the type's list of results. */
export const searchResultsUrlByProductType = (productType: ProductType) =>
  getConfig([productType, 'searchResults'])?.routeName;

export const searchWidgetSelectors = {
  searchWidgetConfigForProductType,
  searchWidgetConfigForProductTypeParam,
  defaultSearchDates,
  maxSearchWindow,
  maxDaysInFuture,
  allowSameDayEndDate,
  defaultRoomQty,
  productSpecificKeys,
  categoryIdSelector,
  defaultCategoryId,
};

/** For scripts of experiments, which know the readers by this grouping. */
export default { shouldShowTimer, ratingSelector, searchWidgetSelectors };
