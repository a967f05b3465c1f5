import { IMAGE_SIZES } from '@/api/records/product.constants';
import { findPrimaryImage, transformForHtmlConsumption, type ImageReference } from '@/api/records/product.helpers';
import { primaryImagesInSizes, productImages, type WithContent } from '@/shop/catalog/catalogData/pictures';

/*
 * The pictures of the products that a search has found.
 */

/** The main picture in one size or, where it does not come in that, in another. */
export const primaryImageForProductBySize = (
  product: WithContent,
  size: string = IMAGE_SIZES.SQUARELARGE,
  fallbackSizes: readonly string[] = [IMAGE_SIZES.MEDIUM],
): ImageReference =>
  transformForHtmlConsumption(primaryImagesInSizes(productImages(product), [size, ...fallbackSizes]));

export const primaryImageForProductByTag = (product: WithContent, tag: string): ImageReference =>
  transformForHtmlConsumption(findPrimaryImage(productImages(product), tag));
