import { IMAGE_SIZES, IMAGE_TAGS } from '@/api/records/product.constants';
import { findImagesWithTags, findPrimaryImage } from '@/api/records/product.helpers';
import type { ContentDetail, Image } from '@/api/types/products';
import { createLogger } from '@/core/logger/logger';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { firstOfEach } from '@/core/util/firstOfEach';
import { memoizeEach } from '@/core/util/memoizeEach';
import { getProductContent } from './productState.selectors';

/*
 * The words, pictures and tabs of a product's page.
 */

const logger = createLogger('orbel-app-retail-travel.productDetails.selector');

// Details

export const getProductFeatures = (state: AppState): readonly ContentDetail[] =>
  getProductContent(state).Details?.Detail ?? EMPTY_LIST;

// Pictures and films

export const getImages = (state: AppState): readonly Image[] => getProductContent(state).Images?.Image ?? EMPTY_LIST;

export const getVideos = (state: AppState): readonly { Url?: string }[] =>
  getProductContent(state).Videos?.Video ?? EMPTY_LIST;

export const getImagesByTagFactory = createSelector([getImages], (images) =>
  memoizeEach((tag: string): readonly Image[] => findImagesWithTags(images, tag)),
);

export const getMobileMainImage = createSelector([getImagesByTagFactory], (imagesOf): Image | undefined => {
  const [image] = imagesOf(IMAGE_TAGS.MOBILEFEATURED);
  if (!image) logger.log('No image found tagged with MobileFeatured.');
  return image;
});

export const getMobileSlideshow = createSelector(
  [getImages, getMobileMainImage],
  (images, mainImage): readonly Image[] => {
    const isLarge = (image: Image) => image['@Size'] === IMAGE_SIZES.SLIDER || image['@Size'] === IMAGE_SIZES.LARGE;
    const slides = findImagesWithTags(images, IMAGE_TAGS.SLIDESHOW)
      .filter(isLarge)
      .sort((a, b) => Number(b['@IsPrimary'] ?? false) - Number(a['@IsPrimary'] ?? false));
    if (mainImage) return [mainImage, ...slides];
    const leading = findPrimaryImage(images, IMAGE_TAGS.PDP);
    return leading.length > 0 ? firstOfEach([...leading, ...slides], ({ Path }) => Path) : slides;
  },
);
