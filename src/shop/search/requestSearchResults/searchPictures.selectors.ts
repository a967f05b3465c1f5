import { IMAGE_SIZES } from '@/api/records/product.constants';
import { findPrimaryImage, transformForHtmlConsumption, type ImageReference } from '@/api/records/product.helpers';
import type { Content, Image } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { createLogger } from '@/core/logger/logger';
import { createSelector } from '@/core/selectors';
import { EMPTY_LIST } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { catalogProductsSelector } from '@/shop/catalog/catalogData/catalogData.accessors';
import { primaryImagesInSizes, slideShowOf } from '@/shop/catalog/catalogData/pictures';
import {
  CARD_SLIDES,
  productContent,
  productImages,
  type WithContent,
} from '@/shop/catalog/catalogData/catalogProduct.selectors';
import { currentItemsByProductMapSelector } from './searchProducts.selectors';

/*
 * The pictures of the products that a search has found.
 */

const logger = createLogger('orbel-app-retail-travel.requestSearchResults.selectors');

/** The main picture in one size or, where it does not come in that, in another. */
export const primaryImageForProductBySize = (
  product: WithContent,
  size: string = IMAGE_SIZES.SQUARELARGE,
  fallbackSizes: readonly string[] = [IMAGE_SIZES.MEDIUM],
): ImageReference =>
  transformForHtmlConsumption(primaryImagesInSizes(productImages(product), [size, ...fallbackSizes]));

export const primaryImageForProductByTag = (product: WithContent, tag: string): ImageReference =>
  transformForHtmlConsumption(findPrimaryImage(productImages(product), tag));

/** Looks things up for whole-number ids. Any other is a mistake of the caller, who gets an empty list. */
const forWholeId = <Response>(name: string, responseTo: (productId: Id) => Response) =>
  memoizeEach((productId: Id): Response | readonly never[] => {
    if (Number.isInteger(productId)) return responseTo(productId);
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
