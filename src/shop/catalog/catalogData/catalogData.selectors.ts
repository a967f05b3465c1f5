import { IMAGE_SIZES, IMAGE_TAGS } from '@/api/records/product.constants';
import { findImagesWithTags, findPrimaryImage } from '@/api/records/product.helpers';
import { fetchErrorIn, STATE_PROCESSING } from '@/api/search.fetchStates';
import { transformHours } from '@/api/transforms/search/products';
import type { Content, ContentDetail, Image } from '@/api/types/products';
import type { OpeningHours } from '@/api/types/productSummaries';
import type { Id, ServiceDateTime } from '@/api/types/values';
import { printServerDateTime } from '@/core/dates';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { catalogProductsSelector, catalogStateSelector } from './catalogData.accessors';
import type { CatalogProduct } from './catalogData.reducer';
import { primaryImagesInSizes, productContent, productImages, slideShowOf } from './pictures';
export const isFetching = (state: AppState): boolean => catalogStateSelector(state).fetchState === STATE_PROCESSING;

export const getFetchError = (state: AppState) => fetchErrorIn(catalogStateSelector(state).fetchState);

// Products

interface ProductProps {
  productId?: Id;
  /** Taken in place of the one with the id. */
  product?: CatalogProduct;
}

export const productSelector = (state: AppState, { product, productId = '' }: ProductProps): CatalogProduct =>
  product ?? catalogProductsSelector(state)[productId] ?? EMPTY_RECORD;

/** A selector of what is worked out once for each product, since lists show many of them at a time. */
const ofProduct = <Value>(compute: (product: CatalogProduct) => Value) => {
  const valueOf = memoizeEach(compute);
  return (state: AppState, props: ProductProps): Value => valueOf(productSelector(state, props));
};

export const getHasTimedInventory = (state: AppState, props: ProductProps): boolean =>
  Boolean(productSelector(state, props)['@HasTimedInventory']);

export const productTypeById = (state: AppState, props: ProductProps) =>
  productSelector(state, props)['@ProductTypeCode'];

export const productNameById = (state: AppState, { productId }: Pick<ProductProps, 'productId'>): string | undefined =>
  productSelector(state, { productId }).Name || undefined;

export const propertyNameById = (state: AppState, props: ProductProps) =>
  productSelector(state, props)['@PropertyName'];

export const productContentById = (state: AppState, props: ProductProps): Content =>
  productContent(productSelector(state, props));

export const productRatingById = (state: AppState, props: ProductProps) => productContentById(state, props).Rating;
export const customerRatingById = (state: AppState, props: ProductProps) =>
  productContentById(state, props).CustomerRating;
export const customerReviewCountById = (state: AppState, props: ProductProps) =>
  productContentById(state, props).CustomerReviewCount;
export const locationById = (state: AppState, props: ProductProps) => productContentById(state, props).LocatedWithin;
export const shortDescriptionById = (state: AppState, props: ProductProps) =>
  productContentById(state, props).ShortDescription;

export const productDetailsById = (state: AppState, props: ProductProps): readonly ContentDetail[] =>
  productContentById(state, props).Details?.Detail ?? EMPTY_LIST;

const locationOf = ({ Content: content }: CatalogProduct): string | undefined =>
  content?.Details?.Detail?.find(({ Name }) => Name?.includes('Location'))?.Value;

export const productLocationById = (state: AppState, props: ProductProps) => locationOf(productSelector(state, props));

const categoryNamesOf = memoizeEach(({ Content: content }: CatalogProduct): readonly (string | undefined)[] =>
  (content?.Categories?.Category ?? []).map((category) => category['@Name']),
);

export const productCategoryNamesById = (state: AppState, props: ProductProps) =>
  categoryNamesOf(productSelector(state, props));

const fromPriceOf = ({ '@FromPrice': price }: CatalogProduct): number | undefined => price && Math.round(price);

/** In whole dollars. */
export const fromPriceById = (state: AppState, props: ProductProps) => fromPriceOf(productSelector(state, props));

export const productInfo = ofProduct((product) => {
  const content = productContent(product);
  return {
    categories: categoryNamesOf(product),
    Content: content,
    LocatedWithin: content.LocatedWithin,
    PropertyName: product['@PropertyName'],
    CustomerRating: content.CustomerRating,
    CustomerReviewCount: content.CustomerReviewCount,
    ProductPrice: fromPriceOf(product),
    Location: locationOf(product),
  };
});

/** For lists. The prices of a product that is not held are not numbers. */
export const getProductDataById = ofProduct((product) => {
  const { '@FromPrice': price = NaN, '@BaseFromPrice': basePrice = NaN, Content: content, Name } = product;
  return { url: content?.URL, productName: Name, basePrice: Math.round(basePrice), price: Math.round(price) };
});

// Pictures

export const getProductImages = (state: AppState, props: ProductProps) => productImages(productSelector(state, props));

const imagesByTag = ofProduct((product) =>
  memoizeEach((tag: string): readonly Image[] => findPrimaryImage(productImages(product), tag)),
);

/** Where no picture has the tag, those that serve everywhere. */
export const getProductImagesByTag = (state: AppState, { tag, ...props }: ProductProps & { tag: string }) =>
  imagesByTag(state, props)(tag);

const imagesBySize = ofProduct((product) =>
  memoizeEach((size: string) => primaryImagesInSizes(productImages(product), [size, IMAGE_SIZES.MEDIUM])),
);

/** The main picture in the wanted size and, after it, in the middle one. */
export const getProductImagesBySize = (
  state: AppState,
  { size = IMAGE_SIZES.SQUARELARGE, ...props }: ProductProps & { size?: string },
) => imagesBySize(state, props)(size);

/** The path of that picture; else a picture that serves everywhere, as its path or as the whole record. */
export const getProductImageBySizeWithGlobalFallback = (
  state: AppState,
  { justPath, ...props }: ProductProps & { size?: string; justPath?: boolean },
): string | Image | undefined => {
  const [image] = getProductImagesBySize(state, props);
  if (image) return image.Path;
  const [fallback] = getProductImagesByTag(state, { ...props, tag: IMAGE_TAGS.GLOBAL });
  return justPath ? fallback?.Path : (fallback ?? EMPTY_RECORD);
};

export const modalHeaderImageSrc = (state: AppState, props: ProductProps & { tag: string }): string | undefined =>
  getProductImagesByTag(state, props).find((image) => image['@Size'] === IMAGE_SIZES.MEDIUM)?.Path;

export const getCatalogSlideShowImages = ofProduct((product) =>
  slideShowOf(productImages(product), {
    sizes: [IMAGE_SIZES.LARGE, IMAGE_SIZES.SQUARELARGE],
    tags: [IMAGE_TAGS.SLIDESHOW, IMAGE_TAGS.SLIDER],
  }),
);

// Hours and places

export const productOperatingHoursById = ofProduct((product): OpeningHours['operatingHours'] => {
  if (product['@HasTimedInventory'] === true) return [];
  const hours = product.DefaultHours ? transformHours(product) : product.OperatingHours;
  return hours?.[0]?.operatingHours ?? [];
});

export const productOperatingHoursByIdAndDay = (
  state: AppState,
  { day, ...props }: ProductProps & { day?: ServiceDateTime },
): string => {
  const weekday = printServerDateTime(day, { onlyDay: true });
  const ofDay = productOperatingHoursById(state, props).find(({ dayOfWeek }) => dayOfWeek === weekday);
  return ofDay?.hours || 'Please call business';
};

/** Street, and city with its postal code. */
const addressOf = memoizeEach(({ Content: content }: CatalogProduct): readonly string[] | undefined => {
  const { Address1: street, City, State, PostalCode = '' } = content?.Address ?? {};
  return street ? [street, `${City}, ${State} ${PostalCode.slice(0, 5)}`] : undefined;
});

export const fullAddressById = (state: AppState, props: ProductProps) => addressOf(productSelector(state, props));

export const productTabsInfo = ofProduct((product) => {
  const { Address, Description, Images, Videos } = product.Content ?? {};
  return {
    description: Description,
    slideShowImages: findImagesWithTags(Images?.Image, IMAGE_TAGS.SLIDESHOW),
    // The first film is not meant for pages.
    videoUrl: Videos?.Video?.[1]?.Url,
    map: {
      address: addressOf(product),
      lat: Address?.Latitude,
      lng: Address?.Longitude,
      productName: product.Name,
    },
  };
});
