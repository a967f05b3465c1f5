import { ERROR_CODES, SkuInfo } from '@/api/api.constants';
import { relockSeats as requestSeatRelock } from '@/api/dromethApi';
import { errorWithRecords, transformErrors } from '@/api/transforms/errors';
import type { OrderItem } from '@/api/types/orderItems';
import type { Order, SkuQuantity } from '@/api/types/orders';
import type { ServiceDateTime } from '@/api/types/values';
import { type ActionError, createAction, type Dispatchable, NOOP, type StoreApi } from '@/core/actionKit';
import { orbelDateFromServerString } from '@/core/dates';
import { eventBus } from '@/core/eventBus';
import { clearFormErrors, overwriteFormValues } from '@/core/forms/forms.actions';
import type { FormValues } from '@/core/forms/forms.constants';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import { guestInfoFormCartItemKey } from '@/shop/account/travelers.selectors';
import { getLastProductDetailsQuery } from '@/shop/product/productState.selectors';
import { CONSTANTS, GENERAL_CART_ERROR } from './cart.constants';
import { resetCart } from './cart.load';
import { createOrder, createOrderWithExistingItems } from './cart.orderBuilder';
import {
  cartIdSelector,
  cartItemByItemIdSelector,
  cartItemsSkuQuantitiesSelector,
  isCartBookedSelector,
  isCartInDoubt,
  unorderedCartItemsSelector,
} from './cart.selectors';
import { firstPromoCodeDetailsSelector } from './cartTotals.selectors';
import { isOver, isTripInsuranceItem, linesWithOtherSeats, quantityForCartItem } from './lines/cartItem.selectors';
import { hasMemberPrice, roomInfoOf } from './lines/hotelItem.selectors';
import { checkQuantities, type QuantityCheck } from './quantityCheck';
import { ensureCartChangeable } from './unconfirmedBooking';

/*
 * Every change of the cart is one request that brings its whole new content. Two at once would undo each other: screens
 * take no further press until the first has ended.
 */

declare module '@/core/eventNames' {
  interface AppEvents {
    /** These lines of the cart have other seats than before, which the shopper has not chosen. */
    seatsExchanged: [lines: readonly OrderItem[]];
  }
}

export interface CartWrite extends QuantityCheck {
  /** Without one the service begins a new cart. */
  cartId?: string | null;
  /** By default the one that the shopper has entered, else the one that is in force. */
  promoCode?: string;
  /** Whether entries in a new quantity are searched for again. */
  updateQuantities?: boolean;
  /** Entries that were searched for again stay in their places, not behind the others. */
  keepsOrder?: boolean;
}

type WriteType = typeof CONSTANTS.CREATE_CART | typeof CONSTANTS.ADD_TO_CART | typeof CONSTANTS.REMOVE_FROM_CART;

interface OrderRequest {
  cartId?: string | null;
  skuQuantities: readonly SkuQuantity[];
  promoCode?: string;
}

/**
 * The cart that a change goes to. One that may still be booked stays as it was paid, and the service begins another: what
 * is heard of the first one later never is about what the shopper goes on to buy.
 */
const cartToChange = (state: AppState, cartId: string | null | undefined) =>
  isCartInDoubt(state) ? undefined : cartId;

/** Sends the new content of the cart, or fails with the given error instead. */
const orderRequest = (
  type: WriteType,
  request: OrderRequest,
  failure?: ActionError,
  onSuccess?: (order: Order) => void,
) =>
  createAction(
    type,
    async (sent: OrderRequest): Promise<Order> => {
      if (failure) throw failure;
      const order = await createOrder(sent);
      onSuccess?.(order);
      return order;
    },
    (sent) => sent,
  )(request);

/** For seats whose time has run out, the service holds the best free ones as soon as their line is sent again. */
const tellOtherSeats = (sentAgain: readonly OrderItem[], { OrderItems }: Order): void => {
  const lines = linesWithOtherSeats(sentAgain, OrderItems?.OrderItem ?? []);
  if (lines.length > 0) eventBus.emit('seatsExchanged', lines);
};

/**
 * Writes the cart. Entries that are sold out are left out; but when nothing remains of what the shopper wants to buy, the
 * write fails, since the service would empty the cart and call it created.
 */
const writeCart =
  (
    type: WriteType,
    { cartId, promoCode, updateQuantities = true, keepsOrder = false, ...check }: CartWrite,
    bought?: readonly SkuQuantity[],
    onSuccess?: (kept: readonly SkuQuantity[]) => void,
  ) =>
  async ({ getState }: StoreApi) => {
    const checked = updateQuantities
      ? await checkQuantities(getState(), check)
      : check.skuQuantities.map((entry) => ({ entry, offers: [entry] }));
    if (keepsOrder) checked.sort((a, b) => check.skuQuantities.indexOf(a.entry) - check.skuQuantities.indexOf(b.entry));
    const skuQuantities = sellable(checked.flatMap(({ offers }) => offers));
    const kept = checked.flatMap(({ entry, offers }) =>
      offers.some((offer) => skuQuantities.includes(offer)) ? entry : [],
    );
    const state = getState();
    const request = {
      cartId: cartToChange(state, cartId),
      skuQuantities,
      promoCode: promoCode || state.cart.EnteredPromoCode || firstPromoCodeDetailsSelector(state)?.Name,
    };
    const failure = bought && !bought.some((entry) => kept.includes(entry)) ? soldOut(bought[0]) : undefined;
    const sentAgain = kept.filter((entry) => !bought?.includes(entry)).map(({ sku }) => sku);
    return orderRequest(type, request, failure, (order) => {
      onSuccess?.(kept);
      tellOtherSeats(sentAgain, order);
    });
  };

/** Names the product, when it is known. */
const soldOut = (entry: SkuQuantity | undefined): ActionError =>
  errorWithRecords(
    entry
      ? transformErrors([{ '@Code': ERROR_CODES.ITEM_NOT_AVAIL, parent: entry.sku }])
      : [{ messageDef: GENERAL_CART_ERROR }],
  );

/** What the service takes of the entries of a cart. */
const sellable = (entries: readonly SkuQuantity[]): readonly SkuQuantity[] => {
  // It refuses the whole cart for one line whose day is over.
  const taken = _removeInvalidChildSkus(entries).filter(({ sku }) => !isOver(sku));
  // An insurance covers the other entries. The service takes it without them, but never books it.
  return taken.every(({ sku }) => isTripInsuranceItem(sku)) ? [] : taken;
};

/** A child's ticket is only sold beside another one for the same start. */
export const _removeInvalidChildSkus = (entries: readonly SkuQuantity[]): SkuQuantity[] => {
  const eventOf = ({ sku }: SkuQuantity) => `${sku['@ProductId']},${sku.StartDate}`;
  const withAdults = new Set(entries.filter(({ sku }) => !sku['@IsChildRate']).map(eventOf));
  return entries.filter((entry) => withAdults.has(eventOf(entry)));
};

// Buying

/** Replaces the whole content of the cart. */
export const createCart =
  (write: CartWrite, bought = write.skuQuantities) =>
  async (api: StoreApi) => {
    const { dispatch, getState } = api;
    // The shopper may have paid for the same already.
    const { failure } = getState().cart.unconfirmedBooking ? await dispatch(ensureCartChangeable()) : {};
    if (failure) return orderRequest(CONSTANTS.CREATE_CART, write, failure);
    if (!isCartBookedSelector(getState())) return writeCart(CONSTANTS.CREATE_CART, write, bought)(api);
    dispatch(resetCart());
    return writeCart(CONSTANTS.CREATE_CART, { ...write, cartId: undefined }, bought)(api);
  };

interface CartAddition extends Omit<CartWrite, 'cartId'> {
  startIndex?: number;
  /** Tells which lines leave the cart by the same write. */
  makesWay?: (item: OrderItem) => boolean;
}

/** Inserts entries among those of the cart: before `startIndex`, else behind as many as are new. */
export const addToCart =
  ({ startIndex, makesWay = () => false, ...write }: CartAddition) =>
  async (api: StoreApi) => {
    const { dispatch, getState } = api;
    const { skuQuantities: bought } = write;
    if (isCartBookedSelector(getState())) dispatch(resetCart());
    const { failure } = await dispatch(ensureCartChangeable());
    if (failure) return orderRequest(CONSTANTS.ADD_TO_CART, write, failure);

    const held = cartItemsSkuQuantitiesSelector(getState()).filter(({ sku }) => !makesWay(sku));
    const index = startIndex ?? bought.length;
    const skuQuantities = [...held.slice(0, index), ...bought, ...held.slice(index)];
    return writeCart(
      CONSTANTS.ADD_TO_CART,
      { ...write, cartId: cartIdSelector(getState()), skuQuantities },
      bought,
    )(api);
  };

/** Takes a better room in place of the booked one. Snippets can run it with functions of their own. */
export const upgradeRoom =
  ({ cartItemId, upgradeToItem, merchList }: { cartItemId?: string; upgradeToItem: RoomOffer; merchList?: string }) =>
  ({
    getLastProductDetailsQueryFn = getLastProductDetailsQuery,
    cartItemsSkuQuantitiesSelectorFn = cartItemsSkuQuantitiesSelector,
    cartItemByItemIdSelectorFn = cartItemByItemIdSelector,
    cartIdSelectorFn = cartIdSelector,
    createCartFn = createCart,
  }: StoreApi & {
    getLastProductDetailsQueryFn?: typeof getLastProductDetailsQuery;
    cartItemsSkuQuantitiesSelectorFn?: typeof cartItemsSkuQuantitiesSelector;
    cartItemByItemIdSelectorFn?: typeof cartItemByItemIdSelector;
    cartIdSelectorFn?: typeof cartIdSelector;
    createCartFn?: typeof createCart;
  }) =>
    changeCart(CONSTANTS.CREATE_CART, (state) => {
      const item = cartItemByItemIdSelectorFn(state)(cartItemId);
      if (!item) return NOOP;
      const { skuInfo, avgPrice, highPrice, ...sku } = upgradeToItem;
      const upgrade = { sku, qty: quantityForCartItem(sku) };
      const entries = cartItemsSkuQuantitiesSelectorFn(state);
      const originalQuery = {
        ...getLastProductDetailsQueryFn(state),
        productId: item['@ProductId'],
        skuInfoFlags: SkuInfo.Flags.FromPrice | SkuInfo.Flags.Description | SkuInfo.Flags.Images,
        defaultMerchList: merchList,
        merchListName: merchList,
        startDate: dayOf(item.StartDate),
        endDate: dayOf(item.EndDate),
        roomInfo: roomInfoOf(item),
        memberDeal: hasMemberPrice(item),
      };
      const write = {
        cartId: cartIdSelectorFn(state),
        originalQuery,
        skuQuantities: entries.map((entry) => (entry.sku === item ? upgrade : entry)),
        // The travelers' form knows each item by its place.
        keepsOrder: true,
      };
      return createCartFn(write, [upgrade]);
    });

/** A row of the hotel's page. */
type RoomOffer = OrderItem & { skuInfo?: unknown; avgPrice?: unknown; highPrice?: unknown };

const dayOf = (text: ServiceDateTime | undefined) => orbelDateFromServerString(text).toApi();

// Changing the cart at hand

/** Changes the cart once its lines are known. What is booked stays as it is. */
const changeCart =
  <Change extends Dispatchable>(type: WriteType, change: (state: AppState, cartId: string) => Change) =>
  async ({ dispatch, getState }: StoreApi) => {
    const { failure } = await dispatch(ensureCartChangeable());
    if (failure) return orderRequest(type, { skuQuantities: [] }, failure);
    const state = getState();
    const cartId = cartIdSelector(state);
    return cartId && !isCartBookedSelector(state) ? change(state, cartId) : NOOP;
  };

export const relockSeats = createAction(
  CONSTANTS.RELOCK_SEATS,
  (item: { itemId?: string }) => requestSeatRelock(item),
  (item) => item,
);

/** Brings the cart up to date with the service, as after its seats have been held for longer. */
export const updateCartToMatchStore = () =>
  changeCart(CONSTANTS.ADD_TO_CART, (state, cartId) => (api: StoreApi) => {
    const skuQuantities = cartItemsSkuQuantitiesSelector(state);
    return writeCart(CONSTANTS.ADD_TO_CART, { cartId, skuQuantities }, undefined, travelersFollow(api, skuQuantities));
  });

/** Sends a cart's lines as they are: to have them priced anew, or to begin another cart with them. */
export const createCartWithExistingItems = createAction(
  CONSTANTS.CREATE_CART,
  createOrderWithExistingItems,
  (content) => content,
);

/** Has the cart priced with another promo code, or with none. Its lines stay in the service's order. */
export const repriceCart = (promoCode?: string) =>
  changeCart(CONSTANTS.CREATE_CART, (state, cartId) => (api: StoreApi) => {
    const lines = cartItemsSkuQuantitiesSelector(state);
    const kept = sellable(lines);
    const orderItems = unorderedCartItemsSelector(state).filter((item) => kept.some(({ sku }) => sku === item));
    const request = createCartWithExistingItems({ cartId: cartToChange(state, cartId), orderItems, promoCode });
    const payload = request.payload.then((order) => {
      travelersFollow(api, lines)(kept);
      tellOtherSeats(orderItems, order);
      return order;
    });
    return { ...request, payload };
  });

/** Removes lines by their ids or, with `shouldUseIndices`, by their places on the screen. */
export const removeFromCart = ({
  shiftForms = true,
  cartItemIds = [],
  cartIndices = [],
  shouldUseIndices = false,
}: {
  shiftForms?: boolean;
  cartItemIds?: readonly (string | undefined)[];
  cartIndices?: readonly number[];
  shouldUseIndices?: boolean;
}) =>
  changeCart(CONSTANTS.REMOVE_FROM_CART, (state, cartId) => (api: StoreApi) => {
    const lines = cartItemsSkuQuantitiesSelector(state);
    const removed = shouldUseIndices
      ? cartIndices
      : lines.flatMap(({ sku }, index) => (cartItemIds.includes(sku['@ItemId']) ? index : []));
    const skuQuantities = lines.filter((_, index) => !removed.includes(index));
    const follow = shiftForms ? travelersFollow(api, lines) : undefined;
    return writeCart(CONSTANTS.REMOVE_FROM_CART, { cartId, skuQuantities }, undefined, follow);
  });

/**
 * Has the travelers' form follow the lines that are left. Call what it gives once the others are gone: a failed write would
 * leave names on other tickets.
 */
const travelersFollow =
  ({ dispatch, getState }: StoreApi, lines: readonly SkuQuantity[]) =>
  (kept: readonly SkuQuantity[]): void => {
    const cartIndices = lines.flatMap((line, index) => (kept.includes(line) ? [] : index));
    if (cartIndices.length === 0) return;
    const { values } = guestInfoForm(getState());
    dispatch(clearFormErrors(guestInfoForm));
    dispatch(overwriteFormValues(guestInfoForm, _shiftGuestInfoForm({ guestInfo: values, cartIndices })));
  };

/** The values of the travelers' form without the given items, the later ones moved up. */
export const _shiftGuestInfoForm = ({
  guestInfo = {},
  cartIndices = [],
}: {
  guestInfo?: FormValues;
  cartIndices?: readonly number[];
}): FormValues =>
  Object.fromEntries(
    Object.entries(guestInfo).flatMap(([key, value]) => {
      const [itemKey = '', number] = /^OrderItem\[(\d+)\]/.exec(key) ?? [];
      const index = Number(number);
      if (!itemKey || cartIndices.includes(index)) return [];
      const place = index - cartIndices.filter((removed) => removed < index).length;
      return [[guestInfoFormCartItemKey(place) + key.slice(itemKey.length), value]];
    }),
  );
