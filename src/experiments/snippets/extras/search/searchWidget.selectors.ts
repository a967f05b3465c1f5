import { createPropsSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { getIsStaticPage } from '@/core/webPage/currentRoute.selectors';
import type { SavedSearch } from '@/shop/search/searchWidget/searchWidget.reducer';
import { dateOf, getSearchWidgetForProductType, type OfType } from '@/shop/search/searchWidget/searchWidget.selectors';

export const getFilterCode = (state: AppState, props: OfType) => getSearchWidgetForProductType(state, props).filterCode;

export const getProductType = (_: AppState, { productType }: OfType) => productType;

/** How many adults or children room `index` was for, or how old the child at that place was. Both count from 1. */
export const getRoomOption = (
  state: AppState,
  { key, index, defaultValue, ...props }: OfType & { key: keyof SavedSearch; index: number; defaultValue?: string },
): string | undefined => {
  if (getIsStaticPage(state)) return defaultValue;
  const saved = String(getSearchWidgetForProductType(state, props)[key] ?? '');
  return saved.split(',')[index - 1] || defaultValue;
};

/** Searches for stays that can be repeated, oldest first. */
export const getSavedSearchHistory = createPropsSelector(
  [
    (state: AppState, props: OfType): readonly SavedSearch[] =>
      getSearchWidgetForProductType(state, props).history ?? EMPTY_LIST,
  ],
  (history) =>
    history.map((search) => ({
      ...search,
      startDate: dateOf(search.startDateValue),
      endDate: dateOf(search.endDateValue),
      categoryId: 'all',
    })),
);

export const testables = {};

/** Why the dates of a link were not taken. */
export const DATE_ERROR_CODES: Readonly<Record<number, string>> = {
  1: 'Expired link',
  2: 'Search interval is too long',
  3: 'End date is before start date',
};
