import { getAllProductCategoryGroupIds } from '@/api/records/product.helpers';
import type { CategoryGroup } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import type { CatalogProduct, CatalogState } from './catalogData.reducer';

/*
 * What the catalogue holds, for selectors of every kind.
 */

export const catalogStateSelector = (state: AppState): Partial<CatalogState> => state.catalog ?? EMPTY_RECORD;

/** By product id. */
export const catalogProductsSelector = (state: AppState): Readonly<Record<string, CatalogProduct | undefined>> =>
  catalogStateSelector(state).products ?? EMPTY_RECORD;

export const catalogRefInfoSelector = (state: AppState): Partial<CatalogState['refInfo']> =>
  catalogStateSelector(state).refInfo ?? EMPTY_RECORD;

export const categoryGroupsByIdSelector = createSelector(
  [(state: AppState) => catalogRefInfoSelector(state).categoryGroups],
  (groups = EMPTY_LIST): Record<string, CategoryGroup | undefined> =>
    Object.fromEntries(groups.map((group) => [group['@Id'] ?? 'unknown', group])),
);

/** The ids of the categories to which a product belongs. */
export const productCategoryIdsSelector = createSelector([catalogProductsSelector], (products) =>
  memoizeEach((productId: Id): readonly Id[] => {
    const categories = products[productId]?.Content?.Categories?.Category;
    return categories ? categories.flatMap((category) => category['@Id'] ?? []) : EMPTY_LIST;
  }),
);

/** The groups of categories that occur among the products of each type. */
export const categoryGroupsByProductTypeSelector = createSelector(
  [catalogProductsSelector, categoryGroupsByIdSelector],
  (products, groupsById): Record<string, CategoryGroup[] | undefined> => {
    const groupIds = new Map<string | undefined, Set<Id>>();
    for (const product of Object.values(products)) {
      if (!product) continue;
      const ofType = groupIds.get(product['@ProductTypeCode']) ?? new Set();
      getAllProductCategoryGroupIds(product).forEach((id) => ofType.add(id));
      groupIds.set(product['@ProductTypeCode'], ofType);
    }
    return Object.fromEntries(
      [...groupIds].map(([type, ids]) => [type, [...ids].flatMap((id) => groupsById[id] ?? [])]),
    );
  },
);
