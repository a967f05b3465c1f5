import { ERROR_CODES } from '@/api/api.constants';
import { getAirHotelComponents, isAirHotelItem } from '@/api/records/orderItem.helpers';
import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import type { Guests } from '@/api/types/bookings';
import type { OrderItem } from '@/api/types/orderItems';
import type { SkuQuantity } from '@/api/types/orders';
import type { Id } from '@/api/types/values';
import { PRODUCT_TYPE, type ProductType } from '@/core/config/productTypes';
import { convertServerDateTime, LONG_MONTH_NAMES } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { cartItemsExcludingSupplementaryTypes, cartItemsSelector, productTypesOf } from '@/shop/cart/cart.selectors';
import { firstCartItemProductType } from '@/shop/cart/firstCartItem.selectors';
import {
  selectedSkuQuantitiesSelector,
  userSelectedAssignedSeatItemsSelector,
} from '@/shop/tickets/productSkus/chosenSkus.selectors';
import { format } from '../pages/intl.format';
import { toggleHeaderOverlay } from '../pages/simpleToggle.selectors';
import { isCartInitialized, isCartReadySelector } from './cartState.selectors';

/*
 * The lines of the cart, picked and grouped.
 */

export const isPopulatedCartLoadedSelector = (state: AppState): boolean =>
  isCartInitialized(state) && cartItemsSelector(state).length > 0;

export const cartItemsByProductMapSelector = createSelector([cartItemsSelector], (items) => {
  const byProduct: Record<string, OrderItem[]> = {};
  for (const item of items) (byProduct[item['@ProductId'] ?? ''] ??= []).push(item);
  return byProduct;
});

// Packages

/** A line of the cart, or one part of a package. */
export type CartEntry = OrderItem & { cartIndex: number; packageItem?: OrderItem };

/** The flight and the hotel of a package as entries of their own. The hotel stands for the package: it has its id and total. */
export const packageTransformedCartItemsSelector = (
  state: AppState,
  { addAirItemsFirst = false }: { addAirItemsFirst?: boolean } = {},
): readonly CartEntry[] => entriesOfCart(state)(addAirItemsFirst);

const entriesOfCart = createSelector([cartItemsSelector], (items) =>
  memoizeEach((addAirItemsFirst: boolean) =>
    items.flatMap((item, cartIndex): CartEntry[] => {
      if (!isAirHotelItem(item)) return [{ ...item, cartIndex }];
      const { airItem, hotelItem } = getAirHotelComponents(item);
      const { '@ItemId': itemId, Total } = item;
      const hotel = { ...hotelItem, '@ItemId': itemId, Total, packageItem: item, cartIndex };
      const flight = { ...airItem, packageItem: item, cartIndex };
      return addAirItemsFirst ? [flight, hotel] : [hotel, flight];
    }),
  ),
);

// Sold out

export const unavailableCartItems = createSelector([cartItemsSelector], (items) =>
  items.filter(({ Errors }) =>
    [Errors?.Error ?? []].flat().some((error) => String(error['@Code']) === ERROR_CODES.ITEM_NOT_AVAIL),
  ),
);

export const hasUnavailableCartItems = (state: AppState): boolean => unavailableCartItems(state).length > 0;

// Free cancellation

export const freeCancelableItemsSelector = createSelector([cartItemsSelector], (items) =>
  items.filter(({ Cancellation }) => Cancellation?.['@IsFreeCancelable']),
);

export const freeCancelableItemsDetailSelector = createSelector([freeCancelableItemsSelector], (items) =>
  items.map(({ '@ItemId': itemId, Cancellation, BookingDetails }) => {
    const { month, day } = convertServerDateTime(Cancellation?.['@FreeCancellationCutoff']);
    const terms = BookingDetails?.Terms?.Term ?? [];
    return {
      itemId,
      cutoff: format('{month} {day, selectordinal, one {#st} two {#nd} few {#rd} other {#th}}', {
        month: LONG_MONTH_NAMES[Number(month) - 1],
        day: Number(day),
      }),
      terms: terms.flatMap(({ '@Type': type, $: text }) => (type === 'Change/Cancel Policy' && text ? text : [])),
    };
  }),
);

export const freeCancelableItemDetailSelector = (state: AppState, { itemId }: { itemId?: string }) =>
  freeCancelableItemsDetailSelector(state).find((detail) => detail.itemId === itemId) ?? EMPTY_RECORD;

// Travelers

interface GuestCount {
  /** Only of hotel rooms. */
  roomId?: Id;
  adults: number;
  children: number;
}

const countOf = (guests?: Guests) => ({
  adults: guests?.AdultGuest?.length ?? 0,
  children: guests?.ChildGuest?.length ?? 0,
});

export const itemGuestCountsSelector = createSelector(
  [(_: AppState, { cartItem }: { cartItem: OrderItem }) => cartItem.BookingDetails],
  (details): GuestCount[] =>
    details?.Rooms
      ? (details.Rooms.Room ?? []).map((room) => ({ roomId: room['@Id'], ...countOf(room.Guests) }))
      : [countOf(details?.Guests)],
);

// What the shopper is choosing now

const matching = (items: readonly OrderItem[], chosen: readonly SkuQuantity[]): OrderItem[] => {
  const keys = new Set(chosen.map(({ sku }) => equivalencyKey(sku)));
  return items.filter((item) => keys.has(equivalencyKey(item)));
};

const idsOf = (items: readonly OrderItem[]) => items.map((item) => item['@ItemId']);

/** The lines of ticket types that are chosen on the SKU screen. */
export const userSelectedCartItemsSelector = createSelector(
  [cartItemsSelector, selectedSkuQuantitiesSelector],
  matching,
);

export const userSelectedCartItemKeysSelector = createSelector([userSelectedCartItemsSelector], idsOf);

export const userSelectedAssignedSeatingCartItemKeysSelector = createSelector(
  [cartItemsSelector, userSelectedAssignedSeatItemsSelector],
  (items, chosen) =>
    idsOf(matching(items, chosen).filter((item) => item.BookingDetails?.SeatAssignments?.EventSeat?.length)),
);

/** The seats' page of the seller's checkout for browsers. */
export const zovoruAssignedSeatingUrlSelector = (state: AppState): string => {
  const keys = userSelectedAssignedSeatingCartItemKeysSelector(state).map((itemId) => `itemKey=${itemId}`);
  const page = 'com.ardenza.marlix.components.browse.SkuAndQtyPanel$SeatSelectionPopupPage';
  return `/mytrip/app/zovoru/bookmarkable/${page}?${keys.join('&')}&react=true`;
};

// Further offers

export const productTypesForCartItemsExcludingSupplementaryTypes = createSelector(
  [cartItemsExcludingSupplementaryTypes],
  (items) => productTypesOf(items),
);

/** Whether the cart holds products of one type alone, to which others of that type can be offered. */
export const shouldShowFYBSelector = (state: AppState, { productType }: { productType: ProductType }): boolean => {
  const [type, ...others] = productTypesForCartItemsExcludingSupplementaryTypes(state);
  const isOffered = type !== undefined && type !== PRODUCT_TYPE.HOTEL && others.length === 0;
  const isWanted = productType === PRODUCT_TYPE.ANY || productType === firstCartItemProductType(state);
  return isOffered && isWanted && isCartReadySelector(state) && !toggleHeaderOverlay(state);
};
