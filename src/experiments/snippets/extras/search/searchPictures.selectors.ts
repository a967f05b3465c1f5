import type { Content, Image } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { createLogger } from '@/core/logger/logger';
import { createSelector } from '@/core/selectors';
import { EMPTY_LIST } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { CARD_SLIDES } from '@/experiments/snippets/extras/catalog/catalogProduct.selectors';
import { catalogProductsSelector } from '@/shop/catalog/catalogData/catalogData.accessors';
import { productContent, slideShowOf } from '@/shop/catalog/catalogData/pictures';
import { currentItemsByProductMapSelector } from '@/shop/search/requestSearchResults/searchProducts.selectors';

const logger = createLogger('orbel-app-retail-travel.requestSearchResults.selectors');

/** Looks things up for whole-number ids. Any other is a mistake of the caller, who gets an empty list. */
const forWholeId = <Result>(name: string, compute: (productId: Id) => Result) =>
  memoizeEach((productId: Id): Result | readonly never[] => {
    if (Number.isInteger(productId)) return compute(productId);
    logger.error(`The productId param passed to ${name},\n      ${productId}, must be an integer`);
    return EMPTY_LIST;
  });

const contentById = createSelector(
  [currentItemsByProductMapSelector, catalogProductsSelector],
  (rows, products) =>
    (productId: Id): Content =>
      productContent(rows[productId]?.Content ? rows[productId] : products[productId]),
);

const imagesById = createSelector(
  [contentById],
  (contentOf) =>
    (productId: Id): readonly Image[] =>
      contentOf(productId).Images?.Image ?? EMPTY_LIST,
);

export const getProductContentByProductId = createSelector([contentById], (contentOf) =>
  forWholeId('getProductContentByProductId', contentOf),
);

export const getProductImagesByProductId = createSelector([imagesById], (imagesOf) =>
  forWholeId('getProductImagesByProductId', imagesOf),
);

export const getSearchResultsSlideShowImages = createSelector([imagesById], (imagesOf) =>
  forWholeId('getSearchResultsSlideShowImages', (productId) => slideShowOf(imagesOf(productId), CARD_SLIDES)),
);
