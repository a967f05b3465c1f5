import { createAction } from '@/core/actionKit';
import type { ProductType } from '@/core/config/productTypes';
import { OrbelDate } from '@/core/dates';
import { CONSTANTS } from './searchWidget.constants';
import type { SearchChoices } from './searchWidget.reducer';

export type SearchWidgetPayload = SearchChoices & {
  productType: ProductType;
  startDate: OrbelDate;
  endDate: OrbelDate;
};

/** Refuses what could not be searched for again, to whoever calls the creator. */
export const setSearchWidgetActionCreator = (payload: SearchWidgetPayload): SearchWidgetPayload => {
  if (!payload || !['productType', 'startDate', 'endDate'].every((field) => Object.hasOwn(payload, field)))
    throw new TypeError('payload requires a productType, startDate, and endDate');
  const { startDate, endDate, categoryId } = payload;
  if (!(startDate instanceof OrbelDate) || !(endDate instanceof OrbelDate))
    throw new TypeError('startDate and endDate must be OrbelDates');
  if (categoryId && typeof categoryId !== 'string') throw new TypeError('categoryId must be String');
  return payload;
};

/** Keeps the last search of a product type. */
export const saveSearchWidget = createAction(CONSTANTS.SEARCHWIDGET_SAVE, setSearchWidgetActionCreator);

export const saveSearchHistory = createAction(CONSTANTS.SEARCH_HISTORY_SAVE, setSearchWidgetActionCreator);

export const removeSearchHistory = createAction(
  CONSTANTS.REMOVE_SEARCH_HISTORY,
  (payload: { savedSearchIndex: number; productType: ProductType }) => payload,
);
