import { getSearchResults, updateItemQuantity } from '@/api/dromethApi';
import { isAirHotelItem } from '@/api/records/orderItem.helpers';
import { errorWithRecords, transformErrors } from '@/api/transforms/errors';
import type { ErrorRecord } from '@/api/types/errors';
import type { OrderItem } from '@/api/types/orderItems';
import type { Id } from '@/api/types/values';
import type { Action, ActionError, StoreApi } from '@/core/actionKit';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import type { FormValues } from '@/core/forms/forms.constants';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import type { ToggleSelector } from '@/core/uiSlices/simpleToggle.selectors';
import { navigateAfterStateSaved } from '@/core/webPage/externalNav.actions';
import { push } from '@/core/webPage/routerActions';
import { GENERAL_CART_ERROR } from '@/shop/cart/cart.constants';
import { updateCartStatus } from '@/shop/cart/cart.load';
import { cartItemsSelector, hasCartStepFailed } from '@/shop/cart/cart.selectors';
import { addToCart, removeFromCart } from '@/shop/cart/cart.write';
import { isTripInsuranceItem } from '@/shop/cart/lines/cartItem.selectors';
import { filteredRoomInfo } from '@/shop/cart/lines/hotelItem.selectors';
import { shouldShowMemberDeals } from '../account/myAccount.selectors';
import { toggleAddTransportationToCart, toggleRemoveRoomFromHotelItem } from '../pages/simpleToggle.selectors';

/*
 * Changes of what is in the cart already. Each has a switch that is on while it runs.
 */

const edit =
  (busySelector: ToggleSelector, run: (api: StoreApi) => Promise<unknown>) =>
  async (api: StoreApi): Promise<Action> => {
    api.dispatch(toggle(busySelector));
    await run(api).catch((error: ActionError) => api.dispatch(updateCartStatus(error)));
    return toggle(busySelector);
  };

// Hotel rooms

/** Gives up one room of a hotel's line. The service has other numbers of rooms under other ids, so it is asked for one. */
export const removeRoomFromHotelItem = (item: OrderItem, roomIndex: number, cartIndex: number) =>
  edit(toggleRemoveRoomFromHotelItem, async ({ dispatch, getState }) => {
    const query = {
      startDateTime: item.StartDate,
      endDateTime: item.EndDate,
      skuId: item['@SkuId'],
      roomInfo: filteredRoomInfo(item, roomIndex),
      ignoreAggregate: true,
      noCache: true,
      memberDeal: shouldShowMemberDeals(getState()),
    };
    const { orderItems = [] } = await getSearchResults(query, PRODUCT_TYPE.HOTEL);
    const rest = orderItems.findLast((row) => row['@EquivalencyKey'] === item['@EquivalencyKey']) ?? orderItems.at(-1);
    if (!rest) throw errorWithRecords([noSuchRooms]);

    const removed = await dispatch(
      removeFromCart({ cartIndices: [cartIndex], shouldUseIndices: true, shiftForms: false }),
    );
    if (hasCartStepFailed(getState(), removed)) return;
    await dispatch(addToCart({ ...asItIs(rest), startIndex: cartIndex }));
    const { values } = guestInfoForm(getState());
    const shifted = _shiftGuestInfoFormRooms({ guestInfo: values, indexToRemove: roomIndex, cartIndex });
    dispatch(overwriteFormValues(guestInfoForm, shifted));
  });

const noSuchRooms: ErrorRecord = {
  messageDef: {
    id: 'remove-hotel-room-search-request-error',
    defaultMessage: 'The hotel item you requested is not available.',
  },
};

/** For an item that the service has just named: its id says all. */
const asItIs = (item: OrderItem) => ({
  skuQuantities: [{ sku: { '@ItemId': item['@ItemId'], '@xsi.type': item['@xsi.type'] } }],
  updateQuantities: false,
});

/** The travelers' form without one room, the later ones moved up: those of one item or, without its place, of all. */
export const _shiftGuestInfoFormRooms = ({
  guestInfo,
  indexToRemove,
  cartIndex,
}: {
  guestInfo: FormValues;
  indexToRemove: number;
  cartIndex?: number;
}): FormValues =>
  Object.fromEntries(
    Object.entries(guestInfo).flatMap(([key, value]) => {
      if (!key.includes('OrderItem')) return [];
      const [, itemKey = '', item, room, field = ''] = /^(OrderItem\[(\d+)\])\.(\d+)(\..*)$/.exec(key) ?? [];
      const isOther = !itemKey || (cartIndex !== undefined && Number(item) !== cartIndex);
      // Rooms count from 1.
      const place = Number(room) - 1;
      if (isOther || place < indexToRemove) return [[key, value]];
      return place === indexToRemove ? [] : [[`${itemKey}.${place}${field}`, value]];
    }),
  );

// Transportation

interface TransportationOffer {
  /** Scripts know it by this spelling. */
  transporationOffer: OrderItem;
}

/** Takes the ride for so many passengers, in place of one that is in the cart already. */
export const addTransportationToCart = ({
  transporationOffer,
  passengerQuantity,
}: TransportationOffer & { passengerQuantity: number }) =>
  edit(toggleAddTransportationToCart, async ({ dispatch, getState }) => {
    if (idsOf(getState(), isSameProduct(transporationOffer)).length > 0) {
      const removed = await dispatch(removeTransportationFromCart({ transporationOffer }));
      if (hasCartStepFailed(getState(), removed)) return;
    }
    const items = [{ ItemId: transporationOffer['@ItemId'], Quantity: passengerQuantity }];
    const [response] = await updateItemQuantity({ items });
    const { OrderItem: ride, Errors } = response?.UpdateItemQuantityResponse ?? {};
    if (!ride) {
      const errors = transformErrors([Errors?.Error ?? []].flat());
      throw errorWithRecords(errors.length > 0 ? errors : [{ messageDef: GENERAL_CART_ERROR }]);
    }
    await dispatch(addToCart(asItIs({ ...ride, '@xsi.type': 'TransportationOrderItem' })));
  });

const isSameProduct = (offer: OrderItem) => (item: OrderItem) => item['@ProductId'] === offer['@ProductId'];

const idsOf = (state: AppState, isWanted: (item: OrderItem) => boolean) =>
  cartItemsSelector(state)
    .filter(isWanted)
    .map((item) => item['@ItemId']);

const removeAll =
  (isRemoved: (item: OrderItem) => boolean, shiftForms?: boolean) =>
  ({ getState }: StoreApi) =>
    removeFromCart({ cartItemIds: idsOf(getState(), isRemoved), shiftForms });

export const removeTransportationFromCart = ({ transporationOffer }: TransportationOffer) =>
  removeAll(isSameProduct(transporationOffer));

export const removeInsuranceFromCart = () => removeAll(isTripInsuranceItem, false);

export const removeAirHotelFromCart = () => removeAll(isAirHotelItem);

// Other pages

/** Looks for something in place of what has sold out: another flight of a package, or another product of its type. */
export const goToProductSearchForUnavailble =
  ({ orderItemType, hotelItemKey, hotelProductId, productType }: UnavailableItem = {}) =>
  ({ dispatch }: StoreApi) => {
    if (orderItemType === 'PackageOrderItem') {
      const path = '/mytrip/app/Products/package-flights?';
      return navigateAfterStateSaved(
        `${path}&hotelItemKey=${hotelItemKey}&pdproduct=${hotelProductId}&selectingSlices=false`,
      );
    }
    if (productType) dispatch(push({ name: `${productType.toLowerCase()}SearchResults` }));
    return { type: 'goToProductSearchForUnavailble' };
  };

interface UnavailableItem {
  orderItemType?: string;
  hotelItemKey?: string;
  hotelProductId?: Id;
  productType?: string;
}
