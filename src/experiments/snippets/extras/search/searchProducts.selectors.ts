import type { ContentDetail, ProductAvailability } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { militaryTimeToCivilian, SHORT_DAY_NAMES } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { camelize } from '@/core/util/text';
import { getReviewStatisticsByProductId } from '@/shop/catalog/productReviews/productReviews.selectors';
import type { SearchResultItem } from '@/shop/search/requestSearchResults/search.types';
import {
  _ratingTitleDeterminer,
  currentItemsByProductMapSelector,
  indexRows,
  type ProductProps,
} from '@/shop/search/requestSearchResults/searchProducts.selectors';
import { _customerRatingForItem } from '@/shop/search/requestSearchResults/searchRows.selectors';
import { getAdditionalDateAvailability, getItems } from '@/shop/search/requestSearchResults/searchState.selectors';
import { getProductLocations } from '../product/productPlaces';

/** The rows of the response, as they came. */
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

export const productCustomerRatingFactorySelector = createSelector(
  [itemsByProductMap, getReviewStatisticsByProductId],
  (rows, statisticsOf) => (productId: Id) =>
    _customerRatingForItem(rows[productId] ?? EMPTY_RECORD, statisticsOf, productId).CustomerRating,
);

export const productRatingTitleFactorySelector = createSelector(
  [productCustomerRatingFactorySelector],
  (ratingOf) => (productId: Id) => _ratingTitleDeterminer(ratingOf(productId)),
);

export const productTotalReviewsFactorySelector = createSelector(
  [itemsByProductMap, getReviewStatisticsByProductId],
  (rows, statisticsOf) => (productId: Id) =>
    statisticsOf(productId).TotalReviewCount || Number((rows[productId]?.TotalReviews ?? '').replaceAll(',', '')),
);
