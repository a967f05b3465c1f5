import { IMAGE_SIZES, IMAGE_TAGS } from '@/api/records/product.constants';
import type { Product } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { catalogProductsSelector } from '@/shop/catalog/catalogData/catalogData.accessors';
import { productContent, productImages, slideShowOf } from '@/shop/catalog/catalogData/pictures';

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
