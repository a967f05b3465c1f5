import type { Category, CategoryGroup } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import {
  catalogRefInfoSelector,
  categoryGroupsByProductTypeSelector,
} from '@/shop/catalog/catalogData/catalogData.accessors';
import { groupCategories, toFilterTable, withOptions } from './search.categories';
import { categoryGroupsByIdMapTransform } from './search.filtering';
import { filterDefinitions, type FilterCondition } from './search.filters';
import { getProductType, getRequestSearchState } from './searchState.selectors';

/*
 * The service's own categories, such as the genres of shows, as filters of the results.
 */

/** Rows then come without their products, which the catalogue holds. */
export const hasOptimizedResults = (state: AppState): boolean => {
  const isOn = getFeature(state);
  return (
    isOn(FEATURES.OPTIMIZED_SEARCH_RESULTS) || isOn(FEATURES.REQUEST_SEARCH_GET_REQUESTS_AND_OPTIMIZED_SEARCH_RESULTS)
  );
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

/** Adds these choices to a record of others. */
export const searchCategoriesFilterOptionsSelector = createSelector([searchCategoriesByGroupSelector], (byFilter) =>
  memoizeEach((base: Readonly<Record<string, unknown>>) => withOptions(base, byFilter)),
);

export const categoryCondition =
  (categoryId: Id): FilterCondition =>
  (item) =>
    item?.ProductCategoryIds?.includes(categoryId) ?? false;

/** The same choices in the form of the fixed filters, whose place they take. */
export const getFilterCategoriesWithCondition = createSelector([searchCategoriesByGroupSelector], (byFilter) =>
  toFilterTable(byFilter, categoryCondition),
);

export const getApiFiltersForWidgets = createSelector([searchCategoriesByGroupSelector], (byFilter) =>
  Object.entries(byFilter).flatMap(([category, categories]) =>
    categories.map(({ '@Name': label, '@ExternalCode': value }) => ({ category, label, value })),
  ),
);

/** The filter that stands for a product type as a whole. */
export const searchFilterCategoryTitleSelector = (state: AppState): string | undefined =>
  titleFilters[getProductType(state) ?? ''];

const titleFilters: Readonly<Record<string, string>> = {
  SHOW: 'SHOWCATEGORIES',
  TOUR: 'LOCATIONS',
  RESTAURANT: 'Cuisine',
};

// Filters from a link

interface FilterOfLink {
  filterId: string;
  category: string;
  checked: true;
}

/** Links name a group by its code, which can differ from its name. */
const filterByGroupCode: Readonly<Record<string, string>> = {
  Genre: 'SHOWCATEGORIES',
  Location: 'LOCATIONS',
  TransportationType: 'TRANSPORTATION',
};

const priceBands: Readonly<Record<string, { category: string; step: number }>> = {
  TOUR: { category: 'TOURPRICES', step: 100 },
  SHOW: { category: 'SHOWPRICES', step: 55 },
};

const HIGHEST_PRICE = 500;

const getUrlParams = (state: AppState) => getRequestSearchState(state).urlParams ?? EMPTY_RECORD;

/** The bands that hold the limits of a link, or a price between them. */
const urlPriceOptions = createSelector([getUrlParams, getProductType], (params, productType): FilterOfLink[] => {
  const { minPrice, maxPrice } = params;
  const bands = priceBands[productType ?? ''];
  if (!bands || (!minPrice && !maxPrice)) return [];

  const { category, step } = bands;
  const lowest = Number(minPrice || 0);
  const highest = maxPrice ? Math.min(Number(maxPrice), HIGHEST_PRICE) - 1 : HIGHEST_PRICE;
  const prices = [lowest, highest];
  for (let price = step; price <= highest - 1; price += step) if (price > lowest) prices.push(price);

  return Object.entries(filterDefinitions[category] ?? EMPTY_RECORD)
    .filter(([id, { condition }]) => id !== 'any' && prices.some((price) => condition({ ProductPriceFull: price })))
    .map(([filterId]) => ({ filterId, category, checked: true }));
});

/** "Genre:Comedy", once or several times. */
const urlCategoryOptions = createSelector(
  [getUrlParams, categoriesRefInfoSelector, searchCategoryGroupsRefInfoSelector],
  ({ searchCat }, categories = EMPTY_LIST, groups): FilterOfLink[] => {
    if (!searchCat) return [];
    const groupsById = categoryGroupsByIdMapTransform(groups);
    return [searchCat].flat().flatMap((text) => {
      const [groupCode = '', code] = text.split(':');
      const found = categories.find(
        (category) => category['@Code'] === code && groupsById?.[category['@GroupId'] ?? '']?.['@Code'] === groupCode,
      );
      if (!found) return [];
      return [{ filterId: String(found['@Id']), category: filterByGroupCode[groupCode] ?? groupCode, checked: true }];
    });
  },
);

export const urlFilterOptionsSelector = createSelector(
  [urlPriceOptions, urlCategoryOptions],
  (prices, categories): FilterOfLink[] => [...prices, ...categories],
);
