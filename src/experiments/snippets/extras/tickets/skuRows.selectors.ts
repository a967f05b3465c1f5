import { IMAGE_SIZES } from '@/api/records/product.constants';
import type { Availability, OrderItem } from '@/api/types/orderItems';
import type { Image } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { type OrbelDate, orbelDateFromServerString } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import {
  getAvailableSkusList,
  priceSortedAssignedSeatingSkus,
} from '@/shop/tickets/productSkus/availableSkus.selectors';
import { getSkus, startsAt } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { getImages, getSkuSelectionDateTime } from './skuProduct.selectors';

/*
 * Single ones of the ticket types or rooms at hand.
 */

interface OfItem {
  itemId?: string;
}

export const getSkuById = (state: AppState, { itemId }: OfItem): OrderItem | undefined =>
  getSkus(state).find((sku) => sku['@ItemId'] === itemId);

export const getSkuAvailability = (state: AppState, props: OfItem): Availability =>
  getSkuById(state, props)?.Availability?.[0] ?? EMPTY_RECORD;

export const getSkuQuantityAvailable = (
  state: AppState,
  props: OfItem,
  getAvailability: (state: AppState, props: OfItem) => Availability = getSkuAvailability,
): number | undefined => getAvailability(state, props).QuantityAvailable;

export const getMinPurchaseQuantity = (state: AppState, props: OfItem): number | undefined =>
  getSkuById(state, props)?.MinPurchaseQuantity;

export const skuSupportsAssignedSeats = (state: AppState, props: OfItem): boolean | undefined =>
  getSkuById(state, props)?.['@SupportsAssignedSeats'];

/** Tells of a ticket type how many seats it has at the time that is searched for. */
export const getTotalSeatsAvailableInSkuBySkuId = createSelector([getSkus, getSkuSelectionDateTime], (skus, dateTime) =>
  memoizeEach((skuId: Id): number | undefined => {
    const isAtTime = startsAt(dateTime);
    return skus.find((sku) => sku['@SkuId'] === skuId && isAtTime(sku))?.Capacity?.Quantity || undefined;
  }),
);

export const getAvailableSkusItemIds = createSelector([getAvailableSkusList], (skus) =>
  skus.flatMap((sku) => sku['@ItemId'] ?? []),
);

export const lowestPriceSkuWithoutMinPurchase = createSelector([priceSortedAssignedSeatingSkus], (skus) =>
  skus.find(({ MinPurchaseQuantity }) => !MinPurchaseQuantity),
);

// Sold out

export const getOrderedSoldOutSkuList = createSelector([getSkus], (skus) => [
  ...skus.filter((sku) => !sku['@IsAvailable']),
  ...skus.filter((sku) => sku['@IsAvailable']),
]);

const canBeBought = ({ MinPurchaseQuantity, Availability: [first] = [] }: OrderItem): boolean =>
  !MinPurchaseQuantity || (first?.QuantityAvailable ?? 0) >= MinPurchaseQuantity;

/** Gives a list with some of those that are sold out, and with all that can be bought. */
export const getOrderedSoldOutSkuListWithLimit = createSelector(
  [getOrderedSoldOutSkuList, (_: AppState, { dateTime }: { dateTime?: OrbelDate }) => dateTime?.getTime()],
  (skus, time) => {
    const atTime = skus.filter(
      ({ StartDate }) => time === undefined || orbelDateFromServerString(StartDate).getTime() === time,
    );
    return memoizeEach((limit: number) => [
      ...atTime.filter((sku) => !sku['@IsAvailable']).slice(0, limit),
      ...atTime.filter((sku) => sku['@IsAvailable'] && canBeBought(sku)),
    ]);
  },
);

// Pictures

/** The large one, else the medium one, of those that serve a single purpose. */
export const findProductSkuImage = createSelector([getImages], (images): Image | undefined => {
  const fitting = images.filter((image) => image['@IsPrimary'] && image.Tags?.Tag?.length === 1);
  const inSize = (size: string) => fitting.find((image) => image['@Size'] === size);
  return inSize(IMAGE_SIZES.LARGE) ?? inSize(IMAGE_SIZES.MEDIUM);
});

/** Only shows have one. */
export const getSkuTheaterMap = (sku: OrderItem = EMPTY_RECORD, productType?: string): string | undefined =>
  productType === PRODUCT_TYPE.SHOW
    ? sku.TheaterMap?.[0]?.Path || `/orbel-error/no-theater-map-path-for-sku-${sku['@SkuId']}`
    : undefined;
