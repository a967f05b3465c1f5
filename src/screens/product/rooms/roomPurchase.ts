import { AnalyticsTracker } from '@/analytics';
import { ERROR_CODES } from '@/api/api.constants';
import { errorText } from '@/api/records/messages';
import type { StoreApi } from '@/core/actionKit';
import type { AddToCartItem } from '@/core/instrumentation';
import { createLogger } from '@/core/logger/logger';
import { useDispatch } from '@/core/store/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import { type Navigator, useNavigator } from '@/navigation/toolkit';
import { mayReplaceCart } from '@/screens/shared/cart/mayReplaceCart';
import { showCartError } from '@/screens/shared/cart/showCartError';
import { giveBackLost } from '@/shop/buying/releaseSeats';
import { updateCartStatus } from '@/shop/cart/cart.load';
import { cartErrorsSelector, unpaidItemsSelector } from '@/shop/cart/cart.selectors';
import { STATE_ERROR_SEEN } from '@/shop/cart/cart.states';
import { addToCart, createCart } from '@/shop/cart/cart.write';
import { runAlone } from '@/shop/cart/oneAtATime';
import { type EventItem, getAvailabilityMetrics } from '@/shop/product/eventItems.selectors';
import { getLastProductDetailsQuery } from '@/shop/product/productState.selectors';
import { getRoomCount } from '@/shop/search/searchWidget/roomPicker.selectors';

interface RoomPurchase {
  room: EventItem;
  /** Beside what is in the cart already. Else a new cart goes straight to the payment. */
  addsToCart?: boolean;
  /** What the button is called in reports. */
  eventAction?: string;
}

const logger = createLogger('orbel-app-adnz-native.roomPurchase');

/** Gives what a press does that buys a room. While one runs, others do nothing. */
export const useRoomPurchase = () => {
  const dispatch = useDispatch();
  const navigation = useNavigator();
  return (purchase: RoomPurchase) => dispatch(buyRoom(purchase, navigation));
};

const buyRoom =
  ({ room, addsToCart = false, eventAction = 'Add to Cart' }: RoomPurchase, navigation: Navigator) =>
  (api: StoreApi) =>
    runAlone(async () => {
      const { dispatch, getState } = api;
      if (!addsToCart && !(await mayReplaceCart(api, room))) return;
      AnalyticsTracker.trackCheckout({
        eventAction,
        eventLabel: room['@ProductName'],
        eventData: { addToCartData: [reportOf(room)] },
      });

      const { skuInfo, avgPrice, highPrice, ...sku } = room;
      const qty = room.Availability?.[0]?.Quantity ?? getRoomCount(getState());
      const write = {
        originalQuery: getLastProductDetailsQuery(getState()),
        skipFilter: true,
        skuQuantities: [{ sku, qty }],
      };
      const before = unpaidItemsSelector(getState());
      try {
        const { error, payload } = await dispatch(addsToCart ? addToCart(write) : createCart(write));
        if (error) {
          const errors = cartErrorsSelector(getState());
          const told = errors.find(({ code }) => code === ERROR_CODES.ITEM_NOT_AVAIL) ?? errors[0];
          showCartError(told && errorText(told));
          dispatch(updateCartStatus(STATE_ERROR_SEEN));
          return;
        }
        giveBackLost(api, before);
        if (NavigationService.isInFront(navigation.routeKey)) {
          if (addsToCart) navigation.navigate('Cart');
          else navigation.navigate('Billing', { productType: 'HOTEL', cartId: payload['@CartId'] ?? undefined });
        }
      } catch (reason) {
        logger.error('The room could not be bought', reason);
        showCartError();
      }
    });

const reportOf = (room: EventItem): AddToCartItem => ({
  isHotel: true,
  productId: room['@ProductId'],
  productName: room['@ProductName'],
  price: room.Price ?? 0,
  productType: 'HOTEL',
  promoId: room.Promotions?.Promotion?.[0]?.['@Id'],
  skuId: room['@SkuId'],
  skuName: room['@SkuName'],
  qty: getAvailabilityMetrics(room).qty,
});
