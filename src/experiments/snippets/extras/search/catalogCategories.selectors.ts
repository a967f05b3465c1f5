import type { Id } from '@/api/types/values';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import {
  catalogProductsSelector,
  catalogRefInfoSelector,
  categoryGroupsByProductTypeSelector,
} from '@/shop/catalog/catalogData/catalogData.accessors';
import type { CatalogProduct } from '@/shop/catalog/catalogData/catalogData.reducer';
import { groupCategories, toFilterTable } from '@/shop/search/requestSearchResults/search.categories';
import { filterItems } from '@/shop/search/requestSearchResults/search.filtering';
import type { FilterCondition } from '@/shop/search/requestSearchResults/search.filters';
import { getFilters } from '@/shop/search/requestSearchResults/searchState.selectors';
import { withOptions } from './searchCategories.selectors';
import { countItems } from './searchResults.filtering';

/*
 * The catalogue by the service's own categories, and filtered by them.
 */

interface OfType {
  productType?: string;
}

export const productsAsArray = createSelector([catalogProductsSelector], (products): readonly CatalogProduct[] =>
  Object.values(products).flatMap((product) => product ?? []),
);

const productTypeOf = (_: AppState, { productType }: OfType = EMPTY_RECORD) => productType;

export const getProductsByProductType = createSelector([productsAsArray, productTypeOf], (products, productType) =>
  products.filter((product) => product['@ProductTypeCode'] === productType),
);

const categoryNamesOf = ({ Content }: CatalogProduct): readonly string[] | undefined =>
  Content?.Categories?.Category?.map((category) => category['@Name'] ?? '');

/** Each once, after an empty name for products without a category. */
export const getCategoriesFromProducts = createSelector([productsAsArray], (products): readonly string[] => [
  ...new Set(['', ...products.flatMap((product) => categoryNamesOf(product) ?? [])]),
]);

export const productsSortedByCategory = createSelector(
  [productsAsArray, getCategoriesFromProducts],
  (products, names): Readonly<Record<string, readonly CatalogProduct[]>> => {
    // On phones ten times as fast as `localeCompare`, which prepares itself anew for each pair.
    const { compare } = new Intl.Collator();
    const byName = [...products].sort((a, b) => compare(a.Name ?? '', b.Name ?? ''));
    return Object.fromEntries(
      names.map((name) => [name, byName.filter((product) => (categoryNamesOf(product) ?? ['']).includes(name))]),
    );
  },
);

// Filters

const groupsForType = (state: AppState, { productType }: OfType = EMPTY_RECORD) =>
  productType ? categoryGroupsByProductTypeSelector(state)[productType] : catalogRefInfoSelector(state).categoryGroups;

/** What a shopper can choose from, by the name of the group. */
export const categoriesByGroupSelector = createSelector(
  [(state: AppState) => catalogRefInfoSelector(state).categories, groupsForType, productTypeOf],
  groupCategories,
);

/** Groups of restaurants that are no help in choosing one. */
const leftOut = ['Atmosphere', 'Food Pricing', 'Reservations', 'Special offers'];

/** Adds these choices to a record of others. */
export const catalogCategoriesFilterOptionsSelector = createSelector(
  [categoriesByGroupSelector, productTypeOf],
  (byGroup, productType) =>
    memoizeEach((base: Readonly<Record<string, unknown>>): Readonly<Record<string, unknown>> => {
      const options = withOptions(base, byGroup);
      if (productType === PRODUCT_TYPE.RESTAURANT) for (const group of leftOut) delete options[group];
      return options;
    }),
);

/** Rows of a search carry the ids of their categories; of products of the catalogue only the cuisine counts. */
const isOfCategory =
  (categoryId: Id): FilterCondition =>
  ({ ProductCategoryIds, Content }) =>
    ProductCategoryIds
      ? ProductCategoryIds.includes(categoryId)
      : (Content?.Categories?.Category ?? []).some(
          (category) => category.Group?.['@Name'] === 'Cuisine' && category['@Id'] === categoryId,
        );

export const getFilterCategoriesWithCondition = createSelector([categoriesByGroupSelector], (byGroup) =>
  toFilterTable(byGroup, isOfCategory),
);

/** The products of a type that pass the filters of the search; all there are while nothing is filtered or found. */
export const getFilteredItems = createSelector(
  [productsAsArray, getFilters, getFilterCategoriesWithCondition, productTypeOf],
  (products, filters, categories, productType): readonly CatalogProduct[] => {
    const found = filterItems(products, filters, categories).filter(
      ({ '@ProductTypeCode': type }) => type === undefined || type === productType,
    );
    return filters?.length === 0 && found.length === 0 ? products : found;
  },
);

interface FurtherFilter {
  category: string;
  id: Id;
  /** Counts only what is not sold through the app. */
  excludeSellable?: boolean;
}

/** How many products one more filter would leave. */
export const getFilteredCount = createSelector(
  [productsAsArray, getFilters, getFilterCategoriesWithCondition],
  (products, filters, categories) =>
    memoizeEach(
      ({ category, id, excludeSellable }: FurtherFilter): number => {
        const counted = excludeSellable ? products.filter((product) => !product['@Sellable']) : products;
        return countItems(counted, filters ?? EMPTY_LIST, { category, id }, categories);
      },
      ({ category, id, excludeSellable }) => `${id}:${category}:${excludeSellable}`,
    ),
);
