import { IMAGE_SIZES } from '@/api/records/product.constants';
import type { Promotion } from '@/api/types/orderItems';
import type { Id } from '@/api/types/values';
import { type OrbelDate, orbelDateFromServerString } from '@/core/dates';
import { sharedDate } from '@/core/dates/sharedDate';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { compareFnFactory } from '@/core/util/compare';
import { EMPTY_RECORD } from '@/core/util/empty';
import { firstOfEach } from '@/core/util/firstOfEach';
import { memoizeEach } from '@/core/util/memoizeEach';
import { getIsStaticPage } from '@/core/webPage/currentRoute.selectors';
import { type EventItem, getEventItems } from '@/shop/product/eventItems.selectors';
import { lowestQuantityInAggregateForItem } from '@/shop/product/lowestQuantityInAggregateForItem';
import { getProductContent, getSkuInfo } from '@/shop/product/productState.selectors';
import { isBookedInLastTwoHours, lastPurchaseTime } from '@/shop/search/requestSearchResults/lastPurchase';
import { getItemByItemId } from './eventItems.selectors';

/*
 * The rooms of the open hotel. Each offer is a type of room at a rate, for the whole stay.
 */

interface OfRoom {
  /** Of the offer: its item id. */
  id?: string;
}

export const getHotelRoomDetails = (state: AppState, { id }: OfRoom): EventItem =>
  getItemByItemId(state, { itemId: id });

const ofRoom =
  <Value>(read: (room: EventItem) => Value) =>
  (state: AppState, props: OfRoom): Value =>
    read(getHotelRoomDetails(state, props));

export const getHotelRoomName = ofRoom((room) => room['@SkuName']);
export const getHotelRoomDescription = ofRoom(({ skuInfo }) => skuInfo?.Description);
export const getHotelRoomImage = ofRoom(
  ({ skuInfo }) => skuInfo?.Images?.Image?.find((image) => image['@Size'] === IMAGE_SIZES.LARGE)?.Path,
);
export const getHotelMaxGuests = ofRoom(({ MaxGuests }) => MaxGuests || undefined);

export const getHotelRoomAvailability = ofRoom((room) => room['@IsAvailable']);
export const getHotelRoomQuantity = ofRoom(({ Availability }) => Availability?.[0]?.Quantity ?? 0);
export const getHotelRoomInHighDemand = ofRoom(({ LastPurchase }) =>
  LastPurchase ? isBookedInLastTwoHours(LastPurchase) : undefined,
);

interface WithLimit extends OfRoom {
  capacityLimit?: number;
}

export const getHotelRoomLowestCapacity = (state: AppState, { id, capacityLimit }: WithLimit): number | undefined =>
  lowestQuantityInAggregateForItem(getHotelRoomDetails(state, { id }), capacityLimit);

// Prices

export const getHotelBasePrice = ofRoom(({ highPrice = 0 }) => Math.round(highPrice) || undefined);
export const getHotelCurrentPrice = ofRoom(({ avgPrice }) => avgPrice || undefined);
export const getHotelRoomCrossOutPrice = ofRoom(({ CrossOutPricing }) => CrossOutPricing?.Price);

/** In percent. */
export const getHotelPriceDiscount = (state: AppState, props: OfRoom): number | undefined => {
  const base = getHotelBasePrice(state, props);
  const current = getHotelCurrentPrice(state, props);
  return base && current ? Math.round(((base - current) / base) * 100) : undefined;
};

/** Paid at the hotel: "35.00". */
export const getResortFee = (state: AppState): string | undefined => {
  const { FeeValue: fee } = getProductContent(state).DeferredFees?.DeferredFee?.[0] ?? EMPTY_RECORD;
  return String(fee ?? '') ? Number(fee).toFixed(2) : undefined;
};

// Cancellation

const dateOf = (text?: string): OrbelDate | undefined => {
  const date = orbelDateFromServerString(text);
  return Number.isNaN(date.getTime()) ? undefined : sharedDate(date);
};

export const getHotelFreeCancelable = ofRoom(({ Cancellation }) => Cancellation?.['@IsFreeCancelable'] ?? false);
export const getHotelFreeCancellationDate = ofRoom(({ Cancellation }) =>
  dateOf(Cancellation?.['@FreeCancellationCutoff']),
);

// Promotion

const promotionOf = ({ Promotions }: EventItem): Promotion => Promotions?.Promotion?.[0] ?? EMPTY_RECORD;

export const getHotelRoomPromotion = ofRoom(promotionOf);
export const getHotelRoomPromotionName = ofRoom((room) => promotionOf(room).Name);
export const getHotelRoomPromotionType = ofRoom((room) => promotionOf(room).Type);
export const getHotelRoomPromotionDetails = ofRoom(
  (room): NonNullable<Promotion['Details']> => promotionOf(room).Details ?? EMPTY_RECORD,
);
export const getHotelRoomPromotionDescription = ofRoom((room) => promotionOf(room).Details?.MarketingDescription);
export const getHotelRoomPromotionTerms = ofRoom((room) => promotionOf(room).Details?.Terms?.Term?.[0]?.$);

// All that the card of a room shows

const describeRoom = ({ state, ...props }: WithLimit & { state: AppState }) => ({
  name: getHotelRoomName(state, props),
  image: getHotelRoomImage(state, props),
  description: getHotelRoomDescription(state, props),
  resortFee: getResortFee(state),
  basePrice: getHotelBasePrice(state, props),
  currentPrice: getHotelCurrentPrice(state, props),
  priceDiscount: getHotelPriceDiscount(state, props),
  freeCancellation: getHotelFreeCancelable(state, props),
  maxGuests: getHotelMaxGuests(state, props),
  promoDescription: getHotelRoomPromotionDescription(state, props),
  promoTerms: getHotelRoomPromotionTerms(state, props),
  promoName: getHotelRoomPromotionName(state, props),
  promoType: getHotelRoomPromotionType(state, props),
  inHighDemand: getHotelRoomInHighDemand(state, props),
  roomQuantity: getHotelRoomQuantity(state, props),
  lowestCapacity: getHotelRoomLowestCapacity(state, props),
  crossOutPrice: getHotelRoomCrossOutPrice(state, props),
  isAvailable: getHotelRoomAvailability(state, props),
  freeCancellationDate: getHotelFreeCancellationDate(state, props),
});

/** Each card keeps its record until the offers or the fee change. */
const roomDescriptions = createSelector([getEventItems, getResortFee], () =>
  memoizeEach(describeRoom, ({ id, capacityLimit }) => `${id}:${capacityLimit}`),
);

export const getHotelSliceDetails = (state: AppState, { id, capacityLimit }: WithLimit) =>
  roomDescriptions(state)({ state, id, capacityLimit });

// The rooms together

const byPrice = compareFnFactory({ id: 'Price' });

/** The offers of each type of room, the type with the cheapest one first. */
export const getHotelRoomsBySku = createSelector([getEventItems], (items) => {
  const groups = new Map<Id | undefined, { itemId?: string }[]>();
  for (const { '@SkuId': skuId, '@ItemId': itemId } of [...items].sort(byPrice)) {
    const group = groups.get(skuId) ?? [];
    group.push({ itemId });
    groups.set(skuId, group);
  }
  return [...groups].map(([key, offers]) => ({ key, items: offers }));
});

interface RoomTypeOption {
  label?: string;
  value?: Id;
}

export const getHotelRoomTypeOptions = createSelector(
  [
    getEventItems,
    getSkuInfo,
    getIsStaticPage,
    (_: AppState, { defaultOption }: { defaultOption?: RoomTypeOption } = EMPTY_RECORD) => defaultOption,
  ],
  (items, skuInfo, isStaticPage, defaultOption): readonly RoomTypeOption[] => {
    const options = isStaticPage
      ? Object.entries(skuInfo).map(([value, { Name: label }]) => ({ label, value }))
      : firstOfEach(items, (item) => item['@SkuId']).map((item) => ({
          label: item['@SkuName'],
          value: item['@SkuId'],
        }));
    return defaultOption ? [defaultOption, ...options] : options;
  },
);

/** How long ago some room was last booked. */
export const getLastHotelBooking = createSelector([getEventItems], (items) =>
  lastPurchaseTime(
    items
      .flatMap(({ LastPurchase }) => LastPurchase ?? [])
      .sort()
      .at(-1),
  ),
);
