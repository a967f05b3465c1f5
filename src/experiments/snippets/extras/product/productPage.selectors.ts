import { IMAGE_TAGS } from '@/api/records/product.constants';
import {
  findImageBySize as imageLookup,
  findPrimaryImage,
  type ImageReference,
  NO_LOCATION,
  transformForHtmlConsumption,
} from '@/api/records/product.helpers';
import type { ContentDetail, DescriptionItem } from '@/api/types/products';
import type { ProductInfo } from '@/api/types/productSummaries';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import type { Message } from '@/platform/messages';
import { getImages, getImagesByTagFactory, getProductFeatures, getVideos } from '@/shop/product/productPage.selectors';
import { getProductContent, getProductInfo, getProductType } from '@/shop/product/productState.selectors';
import { getMsg, getMsgTitle } from '../pages/intl.selectors';

// Title and description

interface PageProps {
  /** Takes the place of the open product, field by field. */
  productInfo?: ProductInfo;
  formatMessage: (message: Message, values: Record<string, unknown>) => string;
}

const describedProduct = (state: AppState, given?: ProductInfo) => {
  const open = getProductInfo(state);
  return {
    name: given?.ProductName ?? open.ProductName ?? '',
    productType: given?.ProductTypeCode ?? open.ProductTypeCode ?? '',
    providerName: given?.ProviderName ?? open.ProviderName,
    shortDescription: given?.Content?.ShortDescription ?? open.Content?.ShortDescription ?? '',
  };
};

const withHotel = (name: string, productType?: string): string =>
  productType === PRODUCT_TYPE.HOTEL && !/hotel/i.test(name) ? `${name} Hotel` : name;

const LONGEST_TITLE = 60;

/** The longest title that search engines show whole. */
export const productDetailPageTitleSelector = (
  state: AppState,
  { productInfo, formatMessage }: PageProps,
): string | undefined => {
  const { pdp } = getMsg(state);
  if (!pdp) return undefined;
  const { name, productType } = describedProduct(state, productInfo);
  const { shortest, ...titlesByType } = pdp.title;
  const byType: Readonly<Record<string, (typeof titlesByType)['OTHERS'] | undefined>> = titlesByType;
  const { long, medium, short } = byType[productType] ?? titlesByType.OTHERS;

  const values = { productName: withHotel(name, productType), domain: getMsgTitle(state) };
  for (const message of [long, medium, short]) {
    const title = message && formatMessage(message, values);
    if (title && title.length <= LONGEST_TITLE) return title;
  }
  return formatMessage(shortest, values);
};

export const productDetailPageMetaDescriptionSelector = (
  state: AppState,
  { productInfo, formatMessage }: PageProps,
): string | undefined => {
  const { pdp } = getMsg(state);
  if (!pdp) return undefined;
  const { name, productType, providerName, shortDescription } = describedProduct(state, productInfo);
  const { RESTAURANT: restaurant, ...othersByType } = pdp.secondDescription;
  if (productType !== PRODUCT_TYPE.RESTAURANT) {
    const byType: Readonly<Record<string, Message | undefined>> = othersByType;
    const values = { productName: withHotel(name, productType), domain: getMsgTitle(state), shortDescription };
    return formatMessage(byType[productType] ?? othersByType.OTHERS, values);
  }

  const saysRestaurant = /restaurant/i.test(name);
  const saysCity = /ardenza/i.test(name);
  const postFix = formatMessage(restaurant.postFix, {
    prefixRestaurant: saysCity && !saysRestaurant,
    productName: name.trim(),
    postfixRestaurant: !saysCity && !saysRestaurant,
    makeArdenzay: !saysCity,
    shortDescription: shortDescription.trim().replace(/[\r\n]+/, ' '),
  });
  return formatMessage(providerName === OPEN_TABLE ? restaurant.sellable : restaurant.nonSellable, { postFix });
};

/** Takes reservations for restaurants. */
const OPEN_TABLE = 'OpenTable';

export const getProductFeatureFactory = createSelector(
  [getProductFeatures],
  (details) =>
    (name: string): string | undefined =>
      details.find(({ Name }) => Name === name)?.Value,
);

/** By their names in small letters. */
export const getProductFeaturesMap = createSelector(
  [getProductFeatures],
  (details): Readonly<Record<string, ContentDetail | undefined>> =>
    Object.fromEntries(details.flatMap((detail) => (detail.Name ? [[detail.Name.toLowerCase(), detail]] : []))),
);

export const getSummaryPanelDetailSnippets = createSelector(
  [getProductFeaturesMap],
  (details) =>
    (names?: readonly string[]): readonly ContentDetail[] =>
      Array.isArray(names) ? names.flatMap((name: string) => details[name.toLowerCase()] ?? []) : EMPTY_LIST,
);

/** Shown elsewhere on the page, or not at all. */
const hiddenDetails = [
  'show review',
  'short description',
  'property name',
  'other restrictions',
  'hours of operation',
  'hours',
];

const hiddenDetailsByType: Readonly<Record<string, readonly string[]>> = {
  GAY_CLUB: ['payment information', 'sports on tv'],
  STRIP_CLUB: ['skin factor', 'male entry from', 'female entry from', 'topless', 'prices from'],
  POOL_CLUB: ['music', 'attire', 'male entry from', 'female entry from', 'vibe'],
};

/** The details as they are shown, with those restrictions last that fit no other heading. */
export const getProductDetailSnippets = createSelector(
  [getProductFeatures, getProductFeaturesMap, getProductType],
  (details, byName, productType): readonly ContentDetail[] => {
    const hidden = [...hiddenDetails, ...(hiddenDetailsByType[productType ?? ''] ?? [])];
    const shown = details.filter(({ Name = '', Value }) => Value !== 'N/A' && !hidden.includes(Name.toLowerCase()));
    const snippets = shown.map((detail): ContentDetail => {
      const { Name = '', Value = '' } = detail;
      switch (Name.toLowerCase()) {
        case 'phone number':
          return { Name, Value: Value.split(/[\r\n]/)[0] };
        case 'venue name':
          return { Name: 'Location', Value: [Value, byName['property name']?.Value].filter(Boolean).join(', ') };
        case 'age restriction':
          return {
            Name: 'Age restriction',
            Value: Value ? `Must be ${Value} years of age or older` : 'No Age Restriction',
          };
        default:
          return detail;
      }
    });
    const others = byName['other restrictions'];
    return others ? [...snippets, others] : snippets;
  },
);

export const getLocation = createSelector([getProductInfo], (product): string | readonly string[] | undefined => {
  const { ProductTypeCode, VenueName, PropertyName, Locations, Location } = product;
  if (ProductTypeCode === PRODUCT_TYPE.SHOW) return [VenueName, PropertyName].join(', ');
  return Locations ?? (Location === NO_LOCATION ? undefined : Location);
});

export const getCategoriesByGroupCode = createSelector(
  [getProductInfo],
  ({ ProductCategoriesByGroupCode: names }) =>
    (groupCode: string): readonly string[] | undefined =>
      names?.[groupCode],
);

// Descriptions

export const getDescriptionItems = (state: AppState): readonly DescriptionItem[] =>
  getProductContent(state).DescriptionItems?.DescriptionItem ?? EMPTY_LIST;

const itemOfKey = (items: readonly DescriptionItem[], key?: string) =>
  key ? items.find(({ Type }) => Type?.['@Key'] === key) : undefined;

export const findDescriptionItemContentByKey = (state: AppState, key: string): string | undefined =>
  itemOfKey(getDescriptionItems(state), key)?.Content;

export const findUnsanitizedDescriptionItemContentByKey = (state: AppState, key: string): string | undefined =>
  itemOfKey(getDescriptionItems(state), key)?.RawContent;

interface Paragraph {
  description: string;
  key: string;
}

/** The paragraphs of one description. The service sets them apart by line breaks or by blanks. */
export const getProductDetailDescriptionKey = (
  items: readonly DescriptionItem[],
  key?: string,
): readonly Paragraph[] => {
  const text = itemOfKey(items, key)?.Content;
  if (!text) return EMPTY_LIST;
  const onlyAscii = text.replace(/[\u0080-\uffff]/g, '');
  const paragraphs = onlyAscii.split(/\s{2,}/).filter(Boolean);
  return paragraphs.map((description, i) => ({ description, key: `${key}-${i}` }));
};

export const getProductDetailDescriptionItemsByKey = createSelector([getDescriptionItems], (items) =>
  memoizeEach((key?: string) => getProductDetailDescriptionKey(items, key)),
);

export const getImagesForSlideShow = createSelector([getImagesByTagFactory], (imagesOf) => [
  ...imagesOf(IMAGE_TAGS.SLIDESHOW),
]);

export const findImageBySize = createSelector([getImages], imageLookup);

export const findImageByTag = createSelector([getImages], (images) =>
  memoizeEach((tag: string): ImageReference => transformForHtmlConsumption(findPrimaryImage(images, tag))),
);

export const getDesktopMainImage = createSelector([findImageByTag], (imageOf): ImageReference => {
  const wanted = [IMAGE_TAGS.PDP, IMAGE_TAGS.FEATUREDLARGE].map(imageOf);
  return wanted.find(({ path }) => path) ?? imageOf(IMAGE_TAGS.PRIMARY);
});

// Tabs

export const getDescriptionContentAvailability = (state: AppState): boolean => {
  const { ProductTypeCode, ProductPriceFull } = getProductInfo(state);
  const hasPrice = ProductTypeCode !== PRODUCT_TYPE.RESTAURANT && Boolean(ProductPriceFull);
  return getProductFeatures(state).length > 0 || Boolean(getProductContent(state).Description) || hasPrice;
};

/** The first film is not shown on the page. */
export const getMultimediaContentAvailability = (state: AppState): boolean =>
  getVideos(state).length > 1 || getImagesByTagFactory(state)(IMAGE_TAGS.SLIDESHOW).length > 1;

export const getLocationAvailability = (state: AppState): boolean => {
  const { Latitude, Longitude, StreetAddress } = getProductInfo(state);
  return Boolean(Latitude && Longitude && StreetAddress);
};

type Tab = 'rooms' | 'reservations' | 'upcoming' | 'description' | 'multimedia' | 'map';

/** The tab on which a page opens. */
export const getDefaultTab = (state: AppState): Tab | null => {
  const { ProductTypeCode, Sellable, ProviderName } = getProductInfo(state);
  if (ProductTypeCode === PRODUCT_TYPE.HOTEL) return 'rooms';
  if (ProductTypeCode !== PRODUCT_TYPE.RESTAURANT && Sellable) return 'upcoming';
  if (ProviderName === OPEN_TABLE) return 'reservations';
  if (getDescriptionContentAvailability(state)) return 'description';
  if (getMultimediaContentAvailability(state)) return 'multimedia';
  return getLocationAvailability(state) ? 'map' : null;
};
