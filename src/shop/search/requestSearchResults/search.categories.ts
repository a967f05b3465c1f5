import type { Category, CategoryGroup } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { standardCompareFn } from '@/core/util/compare';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { categoryGroupsByIdMapTransform } from './search.filtering';
import { ALWAYS_TRUE, type FilterCondition, type FilterTable } from './search.filters';

/*
 * The service's own categories, such as the genres of shows, as choices of filters.
 */

export type CategoriesByFilter = Readonly<Record<string, readonly Category[]>>;

/** The choice of everything. */
const ANY = 'any';

/**
 * The categories that a shopper can choose from, by filter and in the service's order. A filter is called like its group
 * unless `filterOf` has another name for that. A category of an unknown group is no choice.
 */
export const groupCategories = (
  categories: readonly Category[] | undefined,
  groups: readonly CategoryGroup[] | undefined,
  productType: string | undefined,
  filterOf: Readonly<Record<string, string>> = EMPTY_RECORD,
): CategoriesByFilter => {
  const groupsById = categoryGroupsByIdMapTransform(groups);
  const byFilter: Record<string, Category[]> = {};
  for (const category of sortArrayByRank(categories) ?? EMPTY_LIST) {
    const name = groupsById?.[category['@GroupId'] ?? '']?.['@Name'];
    if (name !== undefined) (byFilter[filterOf[name] ?? name] ??= []).push(category);
  }
  for (const [filter, name] of Object.entries(namesOfAny(productType, Object.keys(byFilter)[0]))) {
    byFilter[filter]?.unshift({ '@Name': name, '@Id': ANY });
  }
  return byFilter;
};

/** A list of categories as the service ranks them; nothing for what is no list. */
export const sortArrayByRank = <Ranked extends { '@Rank'?: Id }>(
  list: readonly Ranked[] | null | undefined,
): Ranked[] | undefined =>
  Array.isArray(list) ? [...list].sort((a, b) => standardCompareFn(Number(a['@Rank']), Number(b['@Rank']))) : undefined;

/** What the choice of everything is called, by filter. */
const namesOfAny = (productType?: string, firstFilter?: string): Readonly<Record<string, string>> => {
  if (productType === PRODUCT_TYPE.TOUR) {
    return { LOCATIONS: 'All locations', TRANSPORTATION: 'All Transportation Types' };
  }
  return productType === PRODUCT_TYPE.HOTEL || firstFilter === undefined
    ? EMPTY_RECORD
    : { [firstFilter]: 'All Categories' };
};

/** The choices in the form of the fixed filters, whose place they take. */
export const toFilterTable = (
  byFilter: CategoriesByFilter,
  conditionOf: (categoryId: Id) => FilterCondition,
): FilterTable =>
  Object.fromEntries(
    Object.entries(byFilter).map(([filter, categories]) => [
      filter,
      Object.fromEntries(
        categories.map(({ '@Id': id = '', '@Name': name = '' }) => [
          id,
          { name, condition: id === ANY ? ALWAYS_TRUE : conditionOf(id) },
        ]),
      ),
    ]),
  );
