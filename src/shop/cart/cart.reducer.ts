import { PAYMENT_TYPES } from '@/api/api.constants';
import type { SeatRelockResponse } from '@/api/dromethApi';
import { hasPriceChange, isBookedAlready, recordsOfRefusal } from '@/api/transforms/errors';
import type { EventSeat } from '@/api/types/bookings';
import type { OrderItem } from '@/api/types/orderItems';
import type { BookingResponse, Order } from '@/api/types/orders';
import type { ServiceSeat } from '@/api/types/seats';
import {
  type Action,
  type ActionError,
  type ActionOf,
  type ActionsOf,
  type FailedAction,
  handleActions,
  type PayloadAction,
  type PhaseHandlers,
} from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { logOnly } from '@/core/store/failures';
import type { AppState } from '@/core/store/state';
import { FORGET_SHOPPER } from '@/shop/account/myAccount.constants';
import { CONSTANTS, PROMO_ERROR, UNLOADED_ITEMS } from './cart.constants';
import { _overRideErrorMessages, overridesFor } from './cart.errorOverrides';
import type * as load from './cart.load';
import { _getNewState, _processCartValidationErrors, reapplyGiftCards } from './cart.newOrder';
import type * as payments from './cart.payments';
import { isSameCart, mayBeBooked } from './cart.selectors';
import {
  type CartStatus,
  STATE_BOOKED,
  STATE_CREATED,
  STATE_ERROR,
  STATE_LOADED,
  STATE_MODIFIED,
  STATE_PENDING,
  STATE_PROCESSING,
  STATE_VALIDATED,
} from './cart.states';
import type { CartState } from './cart.types';
import type * as write from './cart.write';
import type * as unconfirmedBooking from './unconfirmedBooking';

declare module '@/core/store/state' {
  interface AppState {
    cart: CartState;
  }
}

const emptyCart: CartState = {
  status: STATE_PENDING,
  Fees: { Fee: [] },
  OrderItems: UNLOADED_ITEMS,
  paymentType: PAYMENT_TYPES.CREDIT_CARD,
  revision: 0,
};

const logger = createLogger('orbel-app-retail-travel.cart.reducer');

const logged =
  <Payload>(note: string, change: (cart: CartState, payload: Payload) => CartState) =>
  (cart: CartState, { payload }: PayloadAction<Payload, unknown>): CartState => {
    logger.log(note, cart, payload);
    return change(cart, payload);
  };

// Requests

type CartFailure = FailedAction & { payload: ActionError & { newCart?: Order } };

/** A load that fails for changed prices alone brings the cart with the new ones. */
export const _defaultThrow = (cart: CartState, action: CartFailure): CartState => {
  logger.error(`${action.type} error`, cart, action);
  const { errors: received, newCart } = action.payload;
  const errors = _overRideErrorMessages({ errors: received, overRides: overridesFor(cart) });
  const held = newCart && hasPriceChange(errors) ? _getNewState(cart, newCart, STATE_ERROR) : cart;
  return { ...held, status: STATE_ERROR, errors };
};

/** Without a response the change can have been made all the same. That of a cart that may be booked went to a new one. */
const failWrite = (cart: CartState, action: CartFailure): CartState => {
  const failed = _defaultThrow(cart, action);
  return mayBeBooked({ cart }) || recordsOfRefusal(action.payload) ? failed : { ...failed, isUnconfirmed: true };
};

const settle = ({ unconfirmedBooking, ...cart }: CartState): CartState => cart;

const refuseBooking = (cart: CartState): CartState => {
  const earlier = cart.unconfirmedBooking?.earlier;
  return earlier ? { ...cart, unconfirmedBooking: earlier } : settle(cart);
};

const processing = (cart: CartState): CartState => ({ ...cart, status: STATE_PROCESSING });
const revised = (cart: CartState): CartState => ({ ...cart, revision: cart.revision + 1 });
const startWrite = (cart: CartState) => revised(processing(cart));

const mergeOrder = (status: CartStatus) =>
  logged('cart update done', (prior, order: Order) => {
    const cart = _getNewState(prior, order, status);
    const errors = order.Errors ? _processCartValidationErrors({ priorCart: prior, newCart: order }) : [];
    return errors.length > 0 ? { ...cart, status: STATE_ERROR, errors } : cart;
  });

/** The requests that end with a whole new order. */
type OrderAction = PayloadAction<
  Order,
  unknown,
  | typeof CONSTANTS.CREATE_CART
  | typeof CONSTANTS.ADD_TO_CART
  | typeof CONSTANTS.REMOVE_FROM_CART
  | typeof CONSTANTS.VALIDATE_CART
>;

export const handleCartChange = (status: CartStatus): PhaseHandlers<CartState, OrderAction> => {
  const merge = mergeOrder(status);
  return {
    start: startWrite,
    next: (cart, action) => revised(merge(cart, action)),
    throw: failWrite,
  };
};

/** After a write or a reset the response to an earlier load is stale: it would bring the old cart back. */
const unlessStale =
  <Received extends Action>(handle: (cart: CartState, action: Received) => CartState) =>
  (cart: CartState, action: Received & { revision?: number }): CartState =>
    action.revision === undefined || action.revision === cart.revision ? handle(cart, action) : cart;

// Gift cards

const removeGiftCard = (cart: CartState, number: string): CartState => {
  const { [number]: removed, ...others } = cart.GiftCards ?? {};
  return removed ? reapplyGiftCards(cart, cart.Total, others) : cart;
};

const applyGiftCard = (
  cart: CartState,
  { payload, meta: typed }: ActionOf<typeof payments.giftCardLookedUp>,
): CartState => {
  logger.log('apply gc done', cart, payload);
  const { Number: number = typed, Balance = 0 } = payload.GiftCard ?? {};
  const { priorStatus, ...held } = cart;
  const settled = cart.status === STATE_PROCESSING && priorStatus ? { ...held, status: priorStatus } : held;
  if (Balance <= 0) return removeGiftCard(settled, number);
  return reapplyGiftCards(settled, cart.Total, { ...cart.GiftCards, [number]: { Balance, Applied: 0 } });
};

// Seats

const relockSeats = (cart: CartState, payload?: SeatRelockResponse): CartState => {
  const failed: CartState = { ...cart, status: STATE_ERROR };
  if (!payload?.SeatRelockResponse) {
    logger.log('relockSeats reducer did not receive a payload');
    return failed;
  }
  const [info] = payload.SeatRelockResponse.SeatingInfo ?? [];
  const seats = info?.Seats?.AssignedSeats?.AssignedSeat;
  if (!info || !seats?.length) return failed;

  const items = cart.OrderItems?.OrderItem ?? [];
  const key = info.ItemInfo?.EquivalencyKey;
  const item = key ? items.findLast((held) => held['@EquivalencyKey'] === key) : undefined;
  if (!item) {
    logger.log('could not find updated item in existing cart');
    return failed;
  }
  const relocked = {
    ...item,
    '@ItemId': info.ItemId,
    BookingDetails: { ...item.BookingDetails, SeatAssignments: { EventSeat: seats.map(eventSeat) } },
  };
  const OrderItem = items.map((held) => (held === item ? relocked : held));
  return revised({ ...cart, OrderItems: { OrderItem }, status: STATE_LOADED });
};

const eventSeat = (seat: ServiceSeat): EventSeat => ({
  '@Section': seat.SectionName,
  '@Row': seat.RowName,
  '@Seat': seat.SeatName,
  '@LockId': seat.LockId,
  '@LockExpires': seat.LockExpireDate,
  '@RelockCount': seat.RelockCount,
  '@SectionCode': seat.SectionName,
  '@RowCode': seat.RowName,
  '@SeatCode': seat.SeatCode,
});

// Promo codes

const enterPromoCode = (cart: CartState, code: string): CartState => {
  const entered = { ...cart, EnteredPromoCode: code.toUpperCase() };
  if (cart.PromoCodes?.['@Value'] !== 0) return entered;
  const defaultMessage = `Your order does not meet the terms and conditions for promotion code "${code}".`;
  return { ...entered, status: STATE_ERROR, errors: [{ messageDef: { id: PROMO_ERROR.UNMET_TERMS, defaultMessage } }] };
};

const forgetPromoCode = ({ EnteredPromoCode, ...cart }: CartState, code: string): CartState => {
  const isOther = EnteredPromoCode && EnteredPromoCode.toUpperCase() !== code.toUpperCase();
  return isOther ? { ...cart, EnteredPromoCode: EnteredPromoCode.toUpperCase() } : cart;
};

// The slice

/** A service in trouble can refuse a cart that it has just booked: the next payment still asks about that one. */
const reset = ({ paymentType, revision, status, errors, unconfirmedBooking }: CartState): CartState => {
  const cart = revised({ ...emptyCart, '@CartId': '', paymentType, revision });
  const isKnown = status === STATE_BOOKED || isBookedAlready(errors);
  return unconfirmedBooking && !isKnown ? { ...cart, unconfirmedBooking } : cart;
};

/** Once they have been checked, lines tell who travels. The empty fields still name what is asked. */
const withoutTravelers = (item: OrderItem): OrderItem =>
  JSON.parse(JSON.stringify(item), (name, value: unknown) => (askedOfTravelers.has(name) ? '' : value));

const askedOfTravelers = new Set(['FirstName', 'MiddleName', 'LastName', 'DateOfBirth', 'Height', 'Weight']);

const book = ({ PayPal, GiftCards, BalanceDue, EnteredPromoCode, ...cart }: CartState, { Order }: BookingResponse) => {
  const { BalanceDue: due, ...order } = Order ?? {};
  return revised({ ...cart, ...order, status: STATE_BOOKED });
};

type CartAction =
  | OrderAction
  | ActionsOf<typeof load & typeof payments & typeof write & typeof unconfirmedBooking>
  | Action<typeof FORGET_SHOPPER>
  | PayloadAction<Partial<AppState>, unknown, typeof STORAGE_LOAD>;

export const cartReducer = handleActions<CartState, CartAction>(
  {
    [CONSTANTS.CREATE_CART]: handleCartChange(STATE_CREATED),
    [CONSTANTS.ADD_TO_CART]: handleCartChange(STATE_MODIFIED),
    [CONSTANTS.REMOVE_FROM_CART]: handleCartChange(STATE_MODIFIED),
    [CONSTANTS.VALIDATE_CART]: { ...handleCartChange(STATE_VALIDATED), throw: _defaultThrow },
    [CONSTANTS.LOAD_CART]: {
      start: processing,
      next: unlessStale(mergeOrder(STATE_LOADED)),
      throw: unlessStale(_defaultThrow),
    },
    [CONSTANTS.BOOK_CART]: {
      start: startWrite,
      next: logged('cart booking done', book),
      throw: (cart, action) => _defaultThrow(recordsOfRefusal(action.payload) ? refuseBooking(cart) : cart, action),
    },
    [CONSTANTS.BEGIN_BOOKING]: (cart, { payload: begunAt }) => {
      const { '@CartId': cartId, unconfirmedBooking: earlier } = cart;
      return { ...settle(cart), unconfirmedBooking: cartId ? { cartId, begunAt, earlier } : undefined };
    },
    [CONSTANTS.SETTLE_BOOKING]: settle,
    [CONSTANTS.DOUBT_BOOKING]: ({ unconfirmedBooking, ...cart }) => ({
      ...cart,
      unconfirmedBooking: unconfirmedBooking && { ...unconfirmedBooking, isInDoubt: true },
    }),
    [CONSTANTS.RESET_CART]: {
      next: logged('reset cart done', reset),
      throw: logOnly(logger.error, 'reset cart error'),
    },
    [CONSTANTS.RELOCK_SEATS]: {
      start: startWrite,
      next: logged('seat relock done', relockSeats),
      throw: _defaultThrow,
    },

    [CONSTANTS.UPDATE_CART_STATUS]: {
      next: logged('update cart status done', (cart, status) => ({ ...cart, status })),
      throw: _defaultThrow,
    },
    [CONSTANTS.SET_PAYMENT_TYPE]: {
      next: logged('setting payment type done', (cart, paymentType) => ({
        ...cart,
        paymentType,
      })),
      throw: _defaultThrow,
    },
    [CONSTANTS.APPLY_GC_BALANCE]: {
      // Of overlapping requests the first one has seen the status to go back to.
      start: (cart) => ({
        ...processing(cart),
        priorStatus: (cart.status === STATE_PROCESSING && cart.priorStatus) || cart.status,
      }),
      next: applyGiftCard,
      throw: ({ priorStatus, ...cart }, action) => _defaultThrow(cart, action),
    },
    [CONSTANTS.REMOVE_GC]: {
      next: logged('remove gc next', removeGiftCard),
      throw: _defaultThrow,
    },
    [CONSTANTS.APPLY_PROMO_CODE]: {
      next: logged('apply promo code next', enterPromoCode),
      throw: _defaultThrow,
    },
    [CONSTANTS.REMOVE_PROMO_CODE]: {
      next: logged('remove promo code next', forgetPromoCode),
      throw: _defaultThrow,
    },
    [CONSTANTS.SETTLE_PROMO_CODES]: ({ heldPromoCodes, ...cart }) => cart,
    [CONSTANTS.REQ_PAYPAL_TOKEN]: {
      next: logged('setting paypal token done', (cart, token) => ({
        ...cart,
        PayPal: { ...token },
      })),
      throw: _defaultThrow,
    },
    [CONSTANTS.UPDATE_PAYPAL_STATUS]: {
      next: logged('setting paypal status done', (cart, status) => ({
        ...cart,
        PayPal: { ...cart.PayPal, status },
      })),
      throw: _defaultThrow,
    },

    [FORGET_SHOPPER]: ({ GiftCards, PayPal, heldPromoCodes, ...cart }) => ({
      ...cart,
      OrderItems: cart.OrderItems?.OrderItem?.length
        ? { OrderItem: cart.OrderItems.OrderItem.map(withoutTravelers) }
        : cart.OrderItems,
      BalanceDue: cart.Total,
    }),
    // The app was closed while it showed the confirmation: the service takes nothing more for a cart that is booked. Who
    // has not seen it yet is told when that cart is loaded.
    [STORAGE_LOAD]: (cart, { payload }) => {
      const { '@CartId': cartId, unconfirmedBooking } = cart;
      const isBooked = isSameCart(payload.confirmation?.Order?.['@CartId'], cartId);
      return isBooked && !unconfirmedBooking ? reset(cart) : cart;
    },
  },
  emptyCart,
);
