import type { Category, CategoryGroup } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import {
  catalogRefInfoSelector,
  categoryGroupsByProductTypeSelector,
} from '@/shop/catalog/catalogData/catalogData.accessors';
import { groupCategories, toFilterTable } from './search.categories';
import { type FilterCondition } from './search.filters';
import { getCurrentKey, getProductType, getRequestSearchState } from './searchState.selectors';

/*
 * The service's own categories, such as the genres of shows, as filters of the results.
 */

/** Rows then come without their products, which the catalogue holds. */
export const hasOptimizedResults = (state: AppState): boolean => {
  const isOn = getFeature(state);
  const isSwitched =
    isOn(FEATURES.OPTIMIZED_SEARCH_RESULTS) || isOn(FEATURES.REQUEST_SEARCH_GET_REQUESTS_AND_OPTIMIZED_SEARCH_RESULTS);
  // The app's own searches bring whole rows, whatever is switched.
  return isSwitched && Boolean(getCurrentKey(state)?.useOptimizedSearch);
};

export const categoriesRefInfoSelector = (state: AppState): readonly Category[] | undefined =>
  hasOptimizedResults(state)
    ? catalogRefInfoSelector(state).categories
    : getRequestSearchState(state).refInfo?.searchCategories;

export const searchCategoryGroupsRefInfoSelector = (state: AppState): readonly CategoryGroup[] | undefined =>
  hasOptimizedResults(state)
    ? categoryGroupsByProductTypeSelector(state)[getProductType(state) ?? '']
    : getRequestSearchState(state).refInfo?.searchCategoryGroups;

// Filters from categories

/** Groups whose filter has another name. */
const filterByGroupName: Readonly<Record<string, string>> = {
  Genre: 'SHOWCATEGORIES',
  Location: 'LOCATIONS',
  'Transportation Type': 'TRANSPORTATION',
  Preferences: 'AMENITIES',
};

/** The categories that a shopper can choose from, by filter. */
export const searchCategoriesByGroupSelector = createSelector(
  [categoriesRefInfoSelector, searchCategoryGroupsRefInfoSelector, getProductType],
  (categories, groups, productType) => groupCategories(categories, groups, productType, filterByGroupName),
);

export const categoryCondition =
  (categoryId: Id): FilterCondition =>
  (item) =>
    item?.ProductCategoryIds?.includes(categoryId) ?? false;

/** The categories that a shopper can choose from, in the form of the fixed filters, whose place they take. */
export const getFilterCategoriesWithCondition = createSelector([searchCategoriesByGroupSelector], (byFilter) =>
  toFilterTable(byFilter, categoryCondition),
);
