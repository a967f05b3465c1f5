import { IMAGE_SIZES, IMAGE_TAGS } from '@/api/records/product.constants';
import type { Content, Image, Product } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { catalogProductsSelector } from './catalogData.accessors';
import { slideShowOf } from './pictures';

/*
 * One product of the catalogue, and what every product's record has in common.
 */

export type WithContent = { Content?: Content } | null | undefined;

export const productContent = (product: WithContent): Content => product?.Content ?? EMPTY_RECORD;

export const productImages = (product: WithContent): readonly Image[] =>
  productContent(product).Images?.Image ?? EMPTY_LIST;

/** The pictures of a product's card. */
export const CARD_SLIDES = { sizes: [IMAGE_SIZES.SQUARELARGE], tags: [IMAGE_TAGS.SLIDESHOW] };

export const getCatalogProducts = catalogProductsSelector;

export const getCatalogProduct = (state: AppState, productId: Id): Product =>
  catalogProductsSelector(state)[productId] ?? EMPTY_RECORD;

export const getCatalogProductContent = (state: AppState, productId: Id) =>
  productContent(getCatalogProduct(state, productId));

export const getCatalogProductImages = (state: AppState, productId: Id) =>
  productImages(getCatalogProduct(state, productId));

const catalogSlideShows = createSelector([catalogProductsSelector], (products) =>
  memoizeEach((productId: Id) => slideShowOf(productImages(products[productId]), CARD_SLIDES)),
);

export const getCatalogProductSlideShowImages = (state: AppState, productId: Id) => catalogSlideShows(state)(productId);

export const getCatalogProductLocation = (state: AppState, productId: Id) =>
  getCatalogProductContent(state, productId).LocatedWithin;

export const getCatalogProductName = (state: AppState, productId: Id) => getCatalogProduct(state, productId).Name;

export const getCatalogProductType = (state: AppState, productId: Id) =>
  getCatalogProduct(state, productId)['@ProductTypeCode'];
