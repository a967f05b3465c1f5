import { STATE_ERROR } from '@/api/search.fetchStates';
import type { Availability, OrderItem } from '@/api/types/orderItems';
import type { SkuQuantity } from '@/api/types/orders';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { getProductState } from '@/shop/product/productState.selectors';
import { restaurantTableSearchCriteria, restaurantTableSearchDateTime } from '../pages/forms.selectors';

/*
 * The tables that were found for a restaurant.
 */

export const getOrderItemAvailability = (item: OrderItem): Availability => item.Availability?.[0] ?? EMPTY_RECORD;

export const getOrderItems = (state: AppState): readonly OrderItem[] =>
  getProductState(state).orderItems?.values ?? EMPTY_LIST;

export const getOrderItemsFetchState = (state: AppState) => getProductState(state).orderItems?.fetchState;

export const erredWhileFetchingOrderItems = (state: AppState): boolean =>
  getOrderItemsFetchState(state) === STATE_ERROR;

export const getSkuQuantities = createSelector([getOrderItems], (items): readonly SkuQuantity[] =>
  items.map((sku) => ({ qty: getOrderItemAvailability(sku).Quantity, sku })),
);

/** Those at the time and for the number of people that the shopper has chosen. */
export const getSkuQuantitiesThatMatchRestaurantTableSearchCriteria = createSelector(
  [getSkuQuantities, restaurantTableSearchDateTime, restaurantTableSearchCriteria],
  (skuQuantities, dateTime, { partySize }) =>
    skuQuantities.filter(({ sku }) => {
      const { Date: date, Quantity: quantity } = getOrderItemAvailability(sku);
      return date?.includes(dateTime) && quantity === Number(partySize);
    }),
);
