import { ERROR_CODES, SkuInfo } from '@/api/api.constants';
import { relockSeats as requestSeatRelock } from '@/api/dromethApi';
import { errorWithCode, errorWithRecords } from '@/api/transforms/errors';
import type { OrderItem } from '@/api/types/orderItems';
import type { Order, SkuQuantity } from '@/api/types/orders';
import type { ServiceDateTime } from '@/api/types/values';
import { type ActionError, createAction, type Dispatchable, NOOP, type StoreApi } from '@/core/actionKit';
import { orbelDateFromServerString } from '@/core/dates';
import { clearFormErrors, overwriteFormValues } from '@/core/forms/forms.actions';
import type { FormValues } from '@/core/forms/forms.constants';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import { guestInfoFormCartItemKey } from '@/shop/account/travelers.selectors';
import { getLastProductDetailsQuery } from '@/shop/product/productState.selectors';
import { CONSTANTS, GENERAL_CART_ERROR } from './cart.constants';
import { resetCart } from './cart.load';
import {
  cartIdSelector,
  cartItemByItemIdSelector,
  cartItemsSkuQuantitiesSelector,
  isCartBookedSelector,
  mayBeBooked,
  unorderedCartItemsSelector,
} from './cart.selectors';
import { tellCartNews } from './cartNews';
import { firstPromoCodeDetailsSelector, withHeldPromoCodes } from './cartTotals.selectors';
import { quantityForCartItem } from './lines/cartItem.selectors';
import { hasMemberPrice, roomInfoOf } from './lines/hotelItem.selectors';
import { checkQuantities, type QuantityCheck } from './quantityCheck';
import { sellable, sendCart } from './sendCart';
import { findCartObstacle } from './unconfirmedBooking';

/*
 * Each change works out the whole new content of the cart, `sendCart` sends it, and `tellCartNews` tells what has come back
 * otherwise than the shopper meant. Two at once would undo each other: screens take no further press until the first has
 * ended.
 */

export interface CartWrite extends QuantityCheck {
  /** Without one the service begins a new cart. */
  cartId?: string | null;
  /** An empty one stands for none. By default it is the one that the shopper has entered, else the one in force. */
  promoCode?: string;
}

type WriteType = typeof CONSTANTS.CREATE_CART | typeof CONSTANTS.ADD_TO_CART | typeof CONSTANTS.REMOVE_FROM_CART;

interface Change extends CartWrite {
  /** What the shopper buys with it. */
  bought?: readonly SkuQuantity[];
  /** The equivalency keys of that, when it is sent by its ids alone: the service refuses it under them. */
  keysBought?: readonly (string | undefined)[];
  /** Whether the shopper counts on a line that it takes out of the cart, and has to hear of it. */
  isMissed?: (item: OrderItem) => boolean;
  /** The lines in the order in which the travelers' form counts them: it follows those that are left. */
  places?: readonly SkuQuantity[];
  /** Something else is being chosen in place of what it removes. */
  awaitsOthers?: boolean;
}

/**
 * Writes the cart. Entries that are sold out are left out; but when nothing remains of what the shopper wants to buy, the
 * write fails, since the service would empty the cart and call it created.
 */
const writeCart = (type: WriteType, change: Change) => async (api: StoreApi) => {
  const { skuQuantities, promoCode, bought = [], keysBought = [], isMissed = () => false } = change;
  const places = change.places ?? (change.keepsOrder && skuQuantities);
  const sentAgain = skuQuantities.filter((entry) => !bought.includes(entry));
  const missed = cartItemsSkuQuantitiesSelector(api.getState()).filter(
    (line) => !skuQuantities.includes(line) && isMissed(line.sku),
  );
  const checked = await checkQuantities(api.getState(), change);
  const offersFor = (entries: readonly SkuQuantity[]) =>
    checked.flatMap(({ entry, offers }) => (entries.includes(entry) ? offers : []));

  const state = api.getState();
  const codes = withHeldPromoCodes(state);
  const content = {
    cartId: cartToChange(state, change.cartId),
    skuQuantities: sellable(checked.flatMap(({ offers }) => offers)),
    promoCode: promoCode ?? (state.cart.EnteredPromoCode || firstPromoCodeDetailsSelector(codes)?.Name),
  };
  const offersBought = offersFor(bought);
  const isSoldOut = !offersBought.some((offer) => content.skuQuantities.includes(offer));
  if (change.bought && isSoldOut) return failedWrite(type, soldOut(bought[0]));

  const setsPromoCode = promoCode !== undefined;
  const mayEmpty = type === CONSTANTS.REMOVE_FROM_CART;

  const write = async () => {
    const { order, sent } = await sendCart(content, { bought: offersBought, keysBought, setsPromoCode, mayEmpty });
    const isLeft = (line: SkuQuantity) => offersFor([line]).some((offer) => sent.includes(offer));
    if (places) travelersFollow(api, places, isLeft);
    const areCodesHeld = !setsPromoCode && (change.awaitsOthers || sent.length === 0);
    const cart = { ...order, heldPromoCodes: areCodesHeld ? codes.cart.PromoCodes : undefined };
    tellCartNews(state, cart, { bought, sentAgain, missed, setsPromoCode });
    return cart;
  };
  return writeAction(type, write(), content);
};

/** Its meta is the request, for scripts. */
const writeAction = (type: WriteType, order: Promise<Order>, request?: object) =>
  createAction(
    type,
    () => order,
    () => request,
  )();

/** Fails in the store as a request would. */
const failedWrite = (type: WriteType, reason: ActionError) => writeAction(type, Promise.reject(reason));

/**
 * The cart that a change goes to. One that may still be booked stays as it was paid, and the service begins another: what
 * is heard of the first one later never is about what the shopper goes on to buy.
 */
const cartToChange = (state: AppState, cartId: string | null | undefined) => (mayBeBooked(state) ? undefined : cartId);

/** Names the product, when it is known. */
const soldOut = (entry: SkuQuantity | undefined): ActionError =>
  entry ? errorWithCode(ERROR_CODES.ITEM_NOT_AVAIL, entry.sku) : errorWithRecords([{ messageDef: GENERAL_CART_ERROR }]);

// Buying

/** Replaces the whole content of the cart. */
export const createCart =
  (write: CartWrite, bought = write.skuQuantities) =>
  async (api: StoreApi) => {
    const { dispatch, getState } = api;
    // The shopper may have paid for the same already.
    const obstacle = getState().cart.unconfirmedBooking && (await findCartObstacle(api));
    if (obstacle) return failedWrite(CONSTANTS.CREATE_CART, obstacle);
    const isBooked = isCartBookedSelector(getState());
    if (isBooked) dispatch(resetCart());
    const cartId = isBooked ? undefined : write.cartId;
    return writeCart(CONSTANTS.CREATE_CART, { ...write, cartId, bought })(api);
  };

interface CartAddition extends Omit<CartWrite, 'cartId'>, Pick<Change, 'keysBought' | 'isMissed'> {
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
    const obstacle = await findCartObstacle(api);
    if (obstacle) return failedWrite(CONSTANTS.ADD_TO_CART, obstacle);

    const others = cartItemsSkuQuantitiesSelector(getState()).filter(({ sku }) => !makesWay(sku));
    const index = startIndex ?? bought.length;
    const skuQuantities = [...others.slice(0, index), ...bought, ...others.slice(index)];
    const change = { ...write, cartId: cartIdSelector(getState()), skuQuantities, bought };
    return writeCart(CONSTANTS.ADD_TO_CART, change)(api);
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
  async (api: StoreApi) => {
    const obstacle = await findCartObstacle(api);
    if (obstacle) return failedWrite(type, obstacle);
    const state = api.getState();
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
  changeCart(CONSTANTS.ADD_TO_CART, (state, cartId) => {
    const lines = cartItemsSkuQuantitiesSelector(state);
    return writeCart(CONSTANTS.ADD_TO_CART, { cartId, skuQuantities: lines, places: lines });
  });

/** Has the cart priced with another promo code, or with none. Its lines stay in the service's order. */
export const repriceCart = (promoCode = '') =>
  changeCart(CONSTANTS.CREATE_CART, (state, cartId) => {
    const lines = cartItemsSkuQuantitiesSelector(state);
    const skuQuantities = unorderedCartItemsSelector(state).flatMap(
      (item) => lines.find(({ sku }) => sku === item) ?? [],
    );
    return writeCart(CONSTANTS.CREATE_CART, { cartId, skuQuantities, promoCode, places: lines });
  });

/** Removes lines by their ids or, with `shouldUseIndices`, by their places on the screen. */
export const removeFromCart = ({
  shiftForms = true,
  cartItemIds = [],
  cartIndices = [],
  shouldUseIndices = false,
  awaitsOthers,
  isMissed,
}: {
  shiftForms?: boolean;
  cartItemIds?: readonly (string | undefined)[];
  cartIndices?: readonly number[];
  shouldUseIndices?: boolean;
} & Pick<Change, 'awaitsOthers' | 'isMissed'>) =>
  changeCart(CONSTANTS.REMOVE_FROM_CART, (state, cartId) => {
    const lines = cartItemsSkuQuantitiesSelector(state);
    const removed = shouldUseIndices
      ? cartIndices
      : lines.flatMap(({ sku }, index) => (cartItemIds.includes(sku['@ItemId']) ? index : []));
    const skuQuantities = lines.filter((_, index) => !removed.includes(index));
    const places = shiftForms ? lines : undefined;
    return writeCart(CONSTANTS.REMOVE_FROM_CART, { cartId, skuQuantities, places, awaitsOthers, isMissed });
  });

/** Has the travelers' form follow those of the lines that are left. */
const travelersFollow = (
  { dispatch, getState }: StoreApi,
  lines: readonly SkuQuantity[],
  isLeft: (line: SkuQuantity) => boolean,
): void => {
  const cartIndices = lines.flatMap((line, index) => (isLeft(line) ? [] : index));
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
