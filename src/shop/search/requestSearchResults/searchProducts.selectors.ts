import { IMAGE_SIZES, IMAGE_TAGS, PRODUCT_TYPE } from '@/api/records/product.constants';
import {
  findPrimaryImage,
  getProductLocations,
  transformForHtmlConsumption,
  type ImageReference,
} from '@/api/records/product.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import type { Content, ContentDetail, Image, Product, ProductAvailability } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import {
  addDays,
  militaryTimeToCivilian,
  orbelDateFromServerString,
  SHORT_DAY_NAMES,
  type OrbelDate,
} from '@/core/dates';
import { ALL_IN_PRICES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { createLogger } from '@/core/logger/logger';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { camelize } from '@/core/util/text';
import { catalogProductsSelector } from '@/shop/catalog/catalogData/catalogData.accessors';
import { primaryImagesInSizes, slideShowOf } from '@/shop/catalog/catalogData/pictures';
import { getReviewStatisticsByProductId } from '@/shop/catalog/productReviews/productReviews.selectors';
import {
  getFullTextSearchSuggestState,
  getInplaceSearchSuggestionsIds,
} from '@/shop/search/fullTextSearch/fullTextSearchSuggest.selectors';
import { encodeProductName } from './search.text';
import type { SearchResultItem } from './search.types';
import { _customerRatingForItem, getFilteredProducts, itemsWithRatings } from './searchRows.selectors';
import {
  getAdditionalDateAvailability,
  getCurrentKey,
  getItems,
  getPickedDate,
  getRequestSearchState,
} from './searchState.selectors';
import { shownPrices } from './shownPrices';

/*
 * What screens ask about one product of the results. There is one index of the rows for each response, since every card on
 * the screen looks its product up.
 */

const logger = createLogger('orbel-app-retail-travel.requestSearchResults.selectors');

interface ProductProps {
  productId?: Id;
}

const indexRows = <Row extends OrderItem>(rows: readonly Row[]): Readonly<Record<string, Row | undefined>> =>
  Object.fromEntries(rows.map((row) => [row['@ProductId'], row]));

export const currentItemsByProductMapSelector = createSelector([itemsWithRatings], indexRows);

/** The rows as they were answered. */
export const itemsByProductMap = createSelector([getItems], indexRows);

export const itemByProductIdSelector = (
  state: AppState,
  { productId = '' }: ProductProps,
): SearchResultItem | undefined => currentItemsByProductMapSelector(state)[productId];

/** The rows of some products, in their order. */
export const lookupCurrentItems = createSelector([currentItemsByProductMapSelector], (rows) =>
  memoizeEach((productIds: readonly Id[]) => productIds.flatMap((productId) => rows[productId] ?? [])),
);

export const getDetailsByProductId = (state: AppState, props: ProductProps): readonly ContentDetail[] =>
  itemByProductIdSelector(state, props)?.Content?.Details?.Detail ?? EMPTY_LIST;

/** A selector of its own for each element: "showLength" and the like, with their values. */
export const getDetailsNameMapByProductIdFactory = () =>
  createSelector([getDetailsByProductId], (details): Readonly<Record<string, string | undefined>> =>
    Object.fromEntries(details.map(({ Name, Value }) => [camelize(Name), Value])),
  );

export const productLocationsSelector = (state: AppState, props: ProductProps) =>
  getProductLocations(itemByProductIdSelector(state, props));

// Prices

interface PricingProps extends ProductProps {
  /** Dollars, for one order. */
  orderProcessingFee?: number;
}

const pricing = createSelector(
  [currentItemsByProductMapSelector, (state: AppState) => getFeature(state)(ALL_IN_PRICES)],
  (rows, isAllIn) =>
    memoizeEach(
      ({ productId = '', orderProcessingFee }: PricingProps) => {
        const row = rows[productId];
        return shownPrices(row, isAllIn && row?.ProductTypeCode === PRODUCT_TYPE.SHOW && orderProcessingFee);
      },
      ({ productId, orderProcessingFee }) => `${productId}:${orderProcessingFee}`,
    ),
);

/** In whole dollars; not a number for a product without a row. */
export const getPricingByProductId = (state: AppState, props: PricingProps) => pricing(state)(props);

// Pictures

type WithContent = { Content?: Content } | null | undefined;

export const productContent = (product: WithContent): Content => product?.Content ?? EMPTY_RECORD;

export const productImages = (product: WithContent): readonly Image[] =>
  productContent(product).Images?.Image ?? EMPTY_LIST;

/** The main picture in one size or, where it does not come in that, in another. */
export const primaryImageForProductBySize = (
  product: WithContent,
  size: string = IMAGE_SIZES.SQUARELARGE,
  fallbackSizes: readonly string[] = [IMAGE_SIZES.MEDIUM],
): ImageReference =>
  transformForHtmlConsumption(primaryImagesInSizes(productImages(product), [size, ...fallbackSizes]));

export const primaryImageForProductByTag = (product: WithContent, tag: string): ImageReference =>
  transformForHtmlConsumption(findPrimaryImage(productImages(product), tag));

const slideShow = { sizes: [IMAGE_SIZES.SQUARELARGE], tags: [IMAGE_TAGS.SLIDESHOW] };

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
  forWholeId('getSearchResultsSlideShowImages', (productId) => slideShowOf(imagesOf(productId), slideShow)),
);

// When a product can be had

export const availabilityForProductSelector = createSelector([getAdditionalDateAvailability], (records) =>
  memoizeEach((productId: Id): ProductAvailability | undefined =>
    records.find((record) => record?.Product?.Id === productId),
  ),
);

/** "Mon", "Fri" */
export const daysAvailableForProductSelector = createSelector([availabilityForProductSelector], (availabilityOf) =>
  memoizeEach((productId: Id) => {
    const days = new Set((availabilityOf(productId)?.Availability ?? []).map(({ DayOfWeek }) => Number(DayOfWeek)));
    // The service counts from 1 for Monday to 7 for Sunday.
    return [...days].sort((a, b) => a - b).flatMap((day) => SHORT_DAY_NAMES[day % 7] ?? []);
  }),
);

/** "8:00 a.m.", "7:30 p.m." */
export const timesAvailabileForProductSelector = createSelector([availabilityForProductSelector], (availabilityOf) =>
  memoizeEach((productId: Id) => {
    const times = new Set((availabilityOf(productId)?.Availability ?? []).map(({ Time = '' }) => Time));
    return [...times].sort().flatMap((time) => {
      const [, hours, minutes] = /(\d\d):(\d\d)/.exec(time) ?? [];
      return hours && minutes ? militaryTimeToCivilian(hours, minutes, { useMeridiemFormat: true }) : [];
    });
  }),
);

// Ratings

export const productCustomerRatingFactorySelector = createSelector(
  [itemsByProductMap, getReviewStatisticsByProductId],
  (rows, statisticsOf) => (productId: Id) =>
    _customerRatingForItem(rows[productId] ?? EMPTY_RECORD, statisticsOf, productId).CustomerRating,
);

const ratingTitles = [
  { below: 3, title: 'Okay' },
  { below: 4, title: 'Good!' },
  { below: 4.3, title: 'Very Good!' },
  { below: 4.5, title: 'Excellent!' },
  { below: 4.7, title: 'Wonderful!' },
  { below: Infinity, title: 'Exceptional!' },
];

export const _ratingTitleDeterminer = (rating?: number | string): string => {
  const value = Number(rating);
  return value >= 0 ? (ratingTitles.find(({ below }) => value < below)?.title ?? '') : '';
};

export const productRatingTitleFactorySelector = createSelector(
  [productCustomerRatingFactorySelector],
  (ratingOf) => (productId: Id) => _ratingTitleDeterminer(ratingOf(productId)),
);

export const productTotalReviewsFactorySelector = createSelector(
  [itemsByProductMap, getReviewStatisticsByProductId],
  (rows, statisticsOf) => (productId: Id) =>
    statisticsOf(productId).TotalReviewCount || Number((rows[productId]?.TotalReviews ?? '').replaceAll(',', '')),
);

// Products of the catalogue

export const getCatalogProducts = catalogProductsSelector;

export const getCatalogProduct = (state: AppState, productId: Id): Product =>
  catalogProductsSelector(state)[productId] ?? EMPTY_RECORD;

export const getCatalogProductContent = (state: AppState, productId: Id) =>
  productContent(getCatalogProduct(state, productId));

export const getCatalogProductImages = (state: AppState, productId: Id) =>
  productImages(getCatalogProduct(state, productId));

const catalogSlideShows = createSelector([catalogProductsSelector], (products) =>
  memoizeEach((productId: Id) => slideShowOf(productImages(products[productId]), slideShow)),
);

export const getCatalogProductSlideShowImages = (state: AppState, productId: Id) => catalogSlideShows(state)(productId);

export const getCatalogProductLocation = (state: AppState, productId: Id) =>
  getCatalogProductContent(state, productId).LocatedWithin;

export const getCatalogProductName = (state: AppState, productId: Id) => getCatalogProduct(state, productId).Name;

export const getCatalogProductType = (state: AppState, productId: Id) =>
  getCatalogProduct(state, productId)['@ProductTypeCode'];

// Looking for a product within the results

export const inplaceSearchState = (state: AppState) => getRequestSearchState(state).inplaceSearch;
export const inplaceSearchQuery = (state: AppState) => inplaceSearchState(state)?.query;
export const inplaceSearchProductId = (state: AppState) => inplaceSearchState(state)?.productId;

export const isInplaceSearchActive = (state: AppState): boolean =>
  inplaceSearchState(state)?.active === true && !getFullTextSearchSuggestState(state).updating;

/** The product that was picked, or all that the text suggests. */
export const inplaceSearchProductList = createSelector(
  [isInplaceSearchActive, inplaceSearchProductId, getInplaceSearchSuggestionsIds, lookupCurrentItems],
  (isActive, productId, suggestedIds, lookup): readonly SearchResultItem[] =>
    isActive ? lookup(productId ? [productId] : suggestedIds) : EMPTY_LIST,
);

/** The filtered results without those. */
export const getInplaceFilteredSearchResults = createSelector(
  [getFilteredProducts, inplaceSearchProductList],
  ({ products }, found) => {
    const foundIds = new Set(found.flatMap(({ ProductId }) => ProductId ?? []));
    return products.filter(({ ProductId }) => ProductId === undefined || !foundIds.has(ProductId));
  },
);

// The way to a product

interface LinkDates {
  startDate?: OrbelDate;
  endDate?: OrbelDate;
}

/** Empty before anything has been found. */
export const getSearchDates = createSelector([getCurrentKey], (key): LinkDates => {
  const read = (text?: string) => (text ? orbelDateFromServerString(text) : undefined);
  return { startDate: read(key?.startDate), endDate: read(key?.endDate) };
});

const DAYS_FROM_PICKED = 30;

const _getProductLinkDates = ({ startDate, endDate, selectedDate }: LinkDates & { selectedDate?: OrbelDate }) =>
  selectedDate ? { startDate: selectedDate, endDate: addDays(selectedDate, DAYS_FROM_PICKED) } : { startDate, endDate };

interface ProductLink {
  productId: Id;
  productName?: string;
  routeName: string;
  modifyDatesFn?: typeof _getProductLinkDates;
}

/** The first `modifyDatesFn` for a product, its name and a route counts. */
export const getRouteForProductIdFactory = createSelector([getSearchDates, getPickedDate], (dates, selectedDate) =>
  memoizeEach(
    ({ productId, productName, routeName, modifyDatesFn = _getProductLinkDates }: ProductLink) => {
      const { startDate, endDate } = modifyDatesFn({ ...dates, selectedDate });
      return {
        name: routeName,
        params: {
          productID: productId,
          productName: encodeProductName(productName),
          ...(startDate && { startDate: startDate.toUrl() }),
          ...(endDate && { endDate: endDate.toUrl() }),
        },
      };
    },
    ({ productId, productName, routeName }) => `${productId}:${productName}:${routeName}`,
  ),
);
