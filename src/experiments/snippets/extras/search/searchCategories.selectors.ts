import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import type { CategoriesByFilter } from '@/shop/search/requestSearchResults/search.categories';
import { categoryGroupsByIdMapTransform } from '@/shop/search/requestSearchResults/search.filtering';
import { filterDefinitions } from '@/shop/search/requestSearchResults/search.filters';
import {
  categoriesRefInfoSelector,
  searchCategoriesByGroupSelector,
  searchCategoryGroupsRefInfoSelector,
} from '@/shop/search/requestSearchResults/searchCategories.selectors';
import { getProductType, getRequestSearchState } from '@/shop/search/requestSearchResults/searchState.selectors';

/** Adds these choices to a record of others. */
export const searchCategoriesFilterOptionsSelector = createSelector([searchCategoriesByGroupSelector], (byFilter) =>
  memoizeEach((base: Readonly<Record<string, unknown>>) => withOptions(base, byFilter)),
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

/** The choices as lists of options, beside those of a record. */
export const withOptions = (
  base: Readonly<Record<string, unknown>>,
  byFilter: CategoriesByFilter,
): Record<string, unknown> => ({
  ...base,
  ...Object.fromEntries(
    Object.entries(byFilter).map(([filter, categories]) => [
      filter,
      categories.map((category) => ({ label: category['@Name'], filter: category['@Id'] })),
    ]),
  ),
});
