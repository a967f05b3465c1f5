import type { CategoryGroup } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import {
  ALWAYS_TRUE,
  type FilterCondition,
  filterDefinitions,
  type FilteredItem,
  type FilterTable,
} from './search.filters';
import type { FilterEntry } from './search.types';

export type Filter = Pick<FilterEntry, 'id' | 'category' | 'options'>;

/** The one category in which every choice must hold. In the others one of them is enough. */
export const AMENITIES = 'AMENITIES';

const NEVER: FilterCondition = () => false;

/**
 * The items that pass the checked filters. Extra categories take the place of those of the same name in the fixed table.
 */
export const filterItems = <Item extends FilteredItem>(
  items: readonly Item[] = [],
  filters: readonly Filter[] = [],
  extraCategories: FilterTable = {},
): Item[] => {
  const byCategory = new Map<string, FilterCondition[]>();
  for (const { id, category, options } of filters) {
    const table = extraCategories[category] ?? filterDefinitions[category];
    const condition = table?.[id]?.condition ?? conditionOfUnknown(id);
    const conditions = byCategory.get(category) ?? [];
    conditions.push((item) => condition(item, options));
    byCategory.set(category, conditions);
  }

  const categories = [...byCategory];
  return items.filter((item) =>
    categories.every(([category, conditions]) =>
      category === AMENITIES
        ? conditions.every((condition) => condition(item))
        : conditions.some((condition) => condition(item)),
    ),
  );
};

/** A number is the id of a category that this response lacks, so nothing belongs to it. */
const conditionOfUnknown = (id: Id): FilterCondition => (Number(id) ? NEVER : ALWAYS_TRUE);

/** Tells products that can be had on a day from those that cannot. The day is written as in the lists of dates. */
export const splitProductsByAvailability = <Item extends FilteredItem>(
  products: readonly Item[],
  datesByProduct: Readonly<Record<string, readonly string[]>>,
  date: string,
) => {
  const availableProducts: Item[] = [];
  const unavailableProducts: Item[] = [];
  for (const product of products) {
    const isAvailable = datesByProduct[product.ProductId ?? '']?.includes(date);
    (isAvailable ? availableProducts : unavailableProducts).push(product);
  }
  return {
    availableProducts,
    unavailableProducts,
    unavailableProductIds: unavailableProducts.map(({ ProductId }) => ProductId),
  };
};

/** By id. Groups without one are left out. */
export const categoryGroupsByIdMapTransform = <Group extends CategoryGroup>(
  groups: readonly (Group | null | undefined)[] | null | undefined,
): Record<string, Group> | undefined =>
  Array.isArray(groups)
    ? Object.fromEntries(groups.flatMap((group) => (group?.['@Id'] ? [[group['@Id'], group]] : [])))
    : undefined;
