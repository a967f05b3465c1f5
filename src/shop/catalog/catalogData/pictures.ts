import { IMAGE_SIZES, IMAGE_TAGS } from '@/api/records/product.constants';
import {
  findImagesWithTags,
  findPrimaryImage,
  type ImageReference,
  transformForHtmlConsumption,
} from '@/api/records/product.helpers';
import type { Content, Image } from '@/api/types/products';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { firstOfEach } from '@/core/util/firstOfEach';

export type WithContent = { Content?: Content } | null | undefined;

export const productContent = (product: WithContent): Content => product?.Content ?? EMPTY_RECORD;

export const productImages = (product: WithContent): readonly Image[] =>
  productContent(product).Images?.Image ?? EMPTY_LIST;

/** The main picture, in the sizes that are wanted and in their order. */
export const primaryImagesInSizes = (images: readonly Image[], sizes: readonly string[]): readonly Image[] => {
  const primary = images.filter((image) => image['@IsPrimary']);
  return [...new Set(sizes.map((size) => size.toUpperCase()))].flatMap((size) =>
    primary.filter((image) => image['@Size']?.toUpperCase() === size),
  );
};

/** The leading pictures, which are those of one of the sizes where none is marked, then the tagged ones, each once. */
export const slideShowOf = (
  images: readonly Image[],
  { sizes, tags }: { sizes: readonly string[]; tags: readonly string[] },
): readonly Image[] => {
  const marked = findPrimaryImage(images, IMAGE_TAGS.SEARCH);
  const leading = marked.length > 0 ? marked : images.filter((image) => sizes.includes(image['@Size'] ?? ''));
  const shown = [...leading, ...findImagesWithTags(images, tags)];
  if (shown.length === 0) return findImagesWithTags(images, IMAGE_TAGS.PRIMARY).slice(0, 1);
  return firstOfEach(shown, ({ Path }) => Path);
};

/** The main picture in one size or, where it does not come in that, in another. */
export const primaryImageForProductBySize = (
  product: WithContent,
  size: string = IMAGE_SIZES.SQUARELARGE,
  fallbackSizes: readonly string[] = [IMAGE_SIZES.MEDIUM],
): ImageReference =>
  transformForHtmlConsumption(primaryImagesInSizes(productImages(product), [size, ...fallbackSizes]));

export const primaryImageForProductByTag = (product: WithContent, tag: string): ImageReference =>
  transformForHtmlConsumption(findPrimaryImage(productImages(product), tag));
