import { addLegacyTransform } from '@/api/records/orderItem.helpers';
import { transformObjectFromApi } from '@/api/records/recordShape';
import { createSelector } from '@/core/selectors';
import { EMPTY_LIST } from '@/core/util/empty';
import { catalogProductsSelector, productCategoryIdsSelector } from '@/shop/catalog/catalogData/catalogData.accessors';
import { getItems } from './searchState.selectors';

/*
 * An optimized search brings rows without their products, which come from the catalogue. The app itself never sends one;
 * snippets do. These steps lead to the rows that any other search brings.
 */

export const getItemsWithCatalogData = createSelector([getItems, catalogProductsSelector], (rows, products) =>
  Object.keys(products).length === 0
    ? EMPTY_LIST
    : rows.map((row) =>
        transformObjectFromApi(
          { ...row, ...products[row['@ProductId'] ?? ''] },
          { stripAts: true, preserveOriginal: true },
        ),
      ),
);

export const getCurrentItemsWithProductCategoryIds = createSelector(
  [getItemsWithCatalogData, productCategoryIdsSelector],
  (rows, categoryIdsOf) =>
    rows.map((row) =>
      row.ProductCategoryIds ? row : { ...row, ProductCategoryIds: categoryIdsOf(row['@ProductId'] ?? '') },
    ),
);

export const getItemsWithLegacyTransforms = createSelector([getCurrentItemsWithProductCategoryIds], (rows) =>
  rows.map(addLegacyTransform),
);
