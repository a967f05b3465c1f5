import { getAirHotelComponents, isAirHotelItem } from '@/api/records/orderItem.helpers';
import { PRODUCT_TYPE_UNIT } from '@/api/records/product.constants';
import type { OrderItem } from '@/api/types/orderItems';
import type { Order } from '@/api/types/orders';
import type { SearchQuery } from '@/api/types/searches';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { guestInfoForm, typedText } from '@/core/forms/forms.selectors';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';
import { guestInfoFormGuestKey } from '@/shop/account/travelers.selectors';
import { airHotelGuestCount, firstAirJourneySegment, hasAirHotel } from '@/shop/cart/airCart.selectors';
import { cart, cartItemsSelector } from '@/shop/cart/cart.selectors';
import { firstCartItemEndDateTime, firstCartItemStartDateTime } from '@/shop/cart/firstCartItem.selectors';
import { canBeCoveredByInsurance } from '@/shop/cart/insuranceOffer.selectors';
import { numTicketsSelector, productTypeForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { roomOfGuests } from '@/shop/cart/lines/hotelItem.selectors';
import { lastAirSegment } from './airItinerary.selectors';
import { totalMinusTravelInsurance } from './cartSums.selectors';

/*
 * What an insurance of the cart covers, and the query with which the service is asked to offer one.
 */

export const filterCoveredEventInsuranceItems = (items: readonly OrderItem[]): OrderItem[] =>
  items.filter((item) => canBeCoveredByInsurance(productTypeForCartItem(item)));

export const itemsRelatedToEventInsuranceSelector = createSelector(
  [cartItemsSelector],
  filterCoveredEventInsuranceItems,
);

/** "2 tickets to Paper Comet" */
export const coveredEventLineItemsSelector = (
  state: AppState,
  itemsIn: (state: AppState) => readonly OrderItem[] = itemsRelatedToEventInsuranceSelector,
  countOf = numTicketsSelector,
): string[] =>
  itemsIn(state).map((item) => {
    const count = countOf(item);
    const unit = PRODUCT_TYPE_UNIT[productTypeForCartItem(item) ?? PRODUCT_TYPE.ANY];
    return `${count} ${unit}${count > 1 ? 's' : ''} to ${item['@ProductName']}`;
  });

export const getQuantityForInsuranceCartItem = (state: AppState): number =>
  hasAirHotel(state)
    ? airHotelGuestCount(state)
    : itemsRelatedToEventInsuranceSelector(state)
        .flatMap(({ Availability = [] }) => Availability)
        .reduce((sum, { Quantity = 0 }) => sum + Quantity, 0);

// Queries

/** Only what tells the items apart: equal carts have to give equal texts, member by member. */
const smallItem = ({ Components, Itinerary, ...item }: OrderItem): OrderItem => ({
  '@xsi.type': item['@xsi.type'],
  '@ItemId': item['@ItemId'],
  ...(Components?.OrderItem && { Components: { OrderItem: Components.OrderItem.map(smallItem) } }),
  Itinerary,
});

const coverageOrderSelector = createSelector(
  [cart, totalMinusTravelInsurance],
  ({ '@CartId': cartId, PromoCodes, OrderItems, Fees }, Total): Order => ({
    '@CartId': cartId,
    ...(PromoCodes?.PromoCode?.length && { PromoCodes }),
    OrderItems: { OrderItem: (OrderItems?.OrderItem ?? []).map(smallItem) },
    ...(Fees?.Fee?.length && { Fees }),
    Total,
  }),
);

export const eventTravelInsuranceQuery = createSelector(
  [coverageOrderSelector, firstCartItemStartDateTime, firstCartItemEndDateTime],
  (order, startDateTime, endDateTime): SearchQuery => ({
    productType: PRODUCT_TYPE.TRIP_INSURANCE,
    startDateTime,
    endDateTime,
    insuranceCriteria: { Coverage: { Order: order } },
  }),
);

/** The flights' passengers with the home of the first one. */
const passengersQuery = createSelector([cartItemsSelector, guestInfoForm], (items, { values }) => {
  const packageIndex = items.findIndex(isAirHotelItem);
  const { airItem } = getAirHotelComponents(items[packageIndex] ?? EMPTY_RECORD);
  const home = guestInfoFormGuestKey(packageIndex, 0, undefined, true);
  return {
    productType: PRODUCT_TYPE.TRIP_INSURANCE,
    startDateTime: airItem.StartDate ?? firstAirJourneySegment(airItem).Departure?.Date ?? '',
    endDateTime: airItem.EndDate ?? lastAirSegment(airItem)?.Arrival?.Date ?? '',
    roomInfo: [roomOfGuests(airItem.BookingDetails?.Guests)],
    Traveler: {
      Address: { State: typedText(values, `${home}.State`), CountryCode: typedText(values, `${home}.Country`) },
    },
  };
});

const coverageSelector = createSelector(
  [
    (state: AppState) => getFeature(state)(FEATURES.DISABLE_TRIP_INS_FULL_CART_QUERY),
    coverageOrderSelector,
    totalMinusTravelInsurance,
  ],
  (isAmountEnough, order, total) => (isAmountEnough ? { Amount: total } : { Order: order }),
);

export const airHotelTravelInsuranceQuery = createSelector(
  [passengersQuery, coverageSelector],
  ({ Traveler, ...query }, Coverage): SearchQuery => ({ ...query, insuranceCriteria: { Coverage, Traveler } }),
);

export const travelInsuranceQuery = (
  state: AppState,
  airHotelQueryOf: (state: AppState) => SearchQuery = airHotelTravelInsuranceQuery,
  eventQueryOf: (state: AppState) => SearchQuery = eventTravelInsuranceQuery,
): SearchQuery => (hasAirHotel(state) ? airHotelQueryOf(state) : eventQueryOf(state));
