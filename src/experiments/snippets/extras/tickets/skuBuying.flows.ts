import { totalQuantity } from '@/api/records/product.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import type { Action, StoreApi } from '@/core/actionKit';
import type { Instrumentation } from '@/core/instrumentation';
import { addToCartItem, trackAddToCart } from '@/shop/buying/addToCart.tracking';
import { setSkuFormCartErrorDefinitions } from '@/shop/buying/skuForm.errors';
import { skuQuantitiesForCreateOrderSelector } from '@/shop/buying/skuQuantities.orderSelectors';
import { goToCart } from '@/shop/cart/cart.load';
import { cartIdSelector, hasCartStepFailed } from '@/shop/cart/cart.selectors';
import { addToCart, type CartWrite, createCart } from '@/shop/cart/cart.write';
import { acknowledgeCartErrors, goToBilling } from '@/shop/checkout/cart.checkout';
import { getLastProductDetailsQuery } from '@/shop/product/productState.selectors';
import { getHotelRoomDetails } from '../product/hotelRooms.selectors';

/** Makes a cart of the tickets that the service holds in their quantities. */
export const createCartWithSelectedSkus =
  () =>
  ({ getState }: StoreApi) => {
    const skuQuantities = skuQuantitiesForCreateOrderSelector(getState());
    return createCart({ skuQuantities, cartId: cartIdSelector(getState()), updateQuantities: false });
  };

// A room on the page of its hotel

interface PressedRoom {
  /** Its item id. */
  id?: string;
  i13n?: Instrumentation;
  roomDetails: OrderItem;
}

const trackRoom = ({ i13n, roomDetails }: PressedRoom) => {
  const { Price: price } = roomDetails;
  const qty = totalQuantity(roomDetails);
  trackAddToCart(i13n, {
    label: `${roomDetails['@ProductName']}|-|${roomDetails['@SkuId']}`,
    addToCartData: [{ isHotel: true, ...addToCartItem(roomDetails, { qty, price }) }],
  });
};

const buyRoom =
  <Next>(room: PressedRoom, write: (write: CartWrite) => (api: StoreApi) => Promise<Action>, goOn: () => Next) =>
  async ({ dispatch, getState }: StoreApi) => {
    trackRoom(room);
    const { '@ItemId': itemId, '@xsi.type': type } = getHotelRoomDetails(getState(), { id: room.id });
    await dispatch(acknowledgeCartErrors());
    const written = await dispatch(
      write({
        cartId: cartIdSelector(getState()),
        originalQuery: getLastProductDetailsQuery(getState()),
        skuQuantities: itemId ? [{ sku: { '@ItemId': itemId, '@xsi.type': type } }] : [],
        updateQuantities: false,
      }),
    );
    return hasCartStepFailed(getState(), written) ? setSkuFormCartErrorDefinitions({ getState }) : goOn();
  };

export const buyNowFromHotelSelection = ({ billingRouteName, ...room }: PressedRoom & { billingRouteName?: string }) =>
  buyRoom(room, createCart, () => goToBilling({ billingRouteName }));

export const addToCartFromHotelSelection = ({ cartRouteName, ...room }: PressedRoom & { cartRouteName: string }) =>
  buyRoom(room, addToCart, () => goToCart({ cartRouteName }));
