import type { Guest } from '@/api/types/bookings';
import type { ErrorRecord } from '@/api/types/errors';
import type { OrderItem } from '@/api/types/orderItems';
import type { SkuQuantity } from '@/api/types/orders';
import type { Id } from '@/api/types/values';
import type { Action } from '@/core/actionKit';
import { PRODUCT_TYPE, type ProductType } from '@/core/config/productTypes';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { sortCartItemsForDisplay } from '@/shop/search/requestSearchResults/search.sorts';
import { UNLOADED_ITEMS } from './cart.constants';
import { STATE_BOOKED, STATE_CREATED, STATE_ERROR, STATE_MODIFIED } from './cart.states';

/** In lower case, whatever the service makes of it. */
export const cartIdSelector = ({ cart }: AppState): string | undefined => cart['@CartId']?.toLowerCase() || undefined;

/** After a restart the cart's id is known, but not its lines. */
export const isCartUnloaded = (state: AppState): boolean =>
  Boolean(cartIdSelector(state)) && state.cart.OrderItems === UNLOADED_ITEMS;

// Items

/** The cart's items in the order in which they are shown. An item's place names it in the travelers' form. */
export const cartItemsSelector = createSelector(
  [(state: AppState): readonly OrderItem[] => state.cart.OrderItems?.OrderItem ?? EMPTY_LIST],
  sortCartItemsForDisplay,
);

export const cartItemByItemIdSelector = createSelector([cartItemsSelector], (items) =>
  memoizeEach((itemId: string | undefined) => items.find((item) => item['@ItemId'] === itemId)),
);

export const quantityForCartItem = (item: OrderItem): number | undefined => item.Availability?.[0]?.Quantity;

/** The whole content of the cart, from which every change of it starts. */
export const cartItemsSkuQuantitiesSelector = createSelector([cartItemsSelector], (items): readonly SkuQuantity[] =>
  items.map((sku) => ({ sku, qty: quantityForCartItem(sku) ?? 0 })),
);

const productTypes: Readonly<Record<string, ProductType | undefined>> = {
  AttractionOrderItem: PRODUCT_TYPE.ATTRACTION,
  ClubOrderItem: PRODUCT_TYPE.CLUB,
  HotelOrderItem: PRODUCT_TYPE.HOTEL,
  PackageOrderItem: PRODUCT_TYPE.AIR,
  RestaurantOrderItem: PRODUCT_TYPE.RESTAURANT,
  ShowOrderItem: PRODUCT_TYPE.SHOW,
  TourOrderItem: PRODUCT_TYPE.TOUR,
  TransportationOrderItem: PRODUCT_TYPE.TRANSPORTATION,
  TripInsuranceOrderItem: PRODUCT_TYPE.TRIP_INSURANCE,
};

export const productTypeForCartItem = (item: OrderItem | undefined): ProductType | undefined =>
  item?.['@ProductTypeCode'] || productTypes[item?.['@xsi.type'] ?? ''];

export const isTripInsuranceItem = (item: OrderItem): boolean =>
  productTypeForCartItem(item) === PRODUCT_TYPE.TRIP_INSURANCE;

export interface GuestGroup {
  /** Only of hotel rooms. */
  roomId?: Id;
  adultGuests?: Guest[];
}

/** Who travels: a group for each room of a hotel item, one for any other item. */
export const itemGuestsSelector = (item: OrderItem): GuestGroup[] => {
  const { Rooms, Guests } = item.BookingDetails ?? {};
  if (item['@xsi.type'] !== 'HotelOrderItem') return [{ adultGuests: Guests?.AdultGuest }];
  return (Rooms?.Room ?? []).map((room) => ({ roomId: room['@Id'], adultGuests: room.Guests?.AdultGuest }));
};

// Status

export const isCartBookedSelector = ({ cart }: AppState): boolean => cart.status === STATE_BOOKED;

/** Of the last change that has failed: a later success leaves them. */
export const cartErrorsSelector = ({ cart }: AppState): readonly ErrorRecord[] => cart.errors ?? EMPTY_LIST;

/** An error that the shopper has not seen yet. */
export const hasCartErrorSelector = ({ cart }: AppState): boolean =>
  cart.status === STATE_ERROR && Boolean(cart.errors?.length);

/**
 * Whether a flow has to stop after a step that it has awaited. The status alone does not tell: Billing changes it as soon
 * as it has shown the error.
 */
export const hasCartStepFailed = ({ cart }: AppState, { error }: Action): boolean =>
  Boolean(error) || cart.status === STATE_ERROR;

/** The last change of the cart has gone through. */
export const isModifiedCartReadySelector = ({ cart }: AppState): boolean =>
  cart.status === STATE_CREATED || cart.status === STATE_MODIFIED;

// Gift cards and promo codes

export const appliedGiftCard = ({ cart }: AppState, cardNumber: string) => cart.GiftCards?.[cardNumber];

export const firstPromoCodeDetailsSelector = ({ cart }: AppState) => cart.PromoCodes?.PromoCode?.[0]?.Details;
