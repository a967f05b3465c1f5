import { STATE_ERROR } from '@/api/search.fetchStates';
import type { OrderItem } from '@/api/types/orderItems';
import type { StoreApi } from '@/core/actionKit';
import { getPacificOrbelDate } from '@/core/dates';
import { eventBus } from '@/core/eventBus';
import { clearFormErrors, resetForm } from '@/core/forms/forms.actions';
import { skuForm } from '@/core/forms/forms.selectors';
import type { Instrumentation } from '@/core/instrumentation';
import type { AppState } from '@/core/store/state';
import { toggleOff, toggleOn } from '@/core/uiSlices/simpleToggle.actions';
import { toggleSeatConfirmInterstitial } from '@/core/uiSlices/simpleToggle.selectors';
import { goToCart, goToOrbelCart } from '@/shop/cart/cart.load';
import {
  cartIdSelector,
  cartItemsSelector,
  hasCartStepFailed,
  hasUntoldPrices,
  unpaidItemsSelector,
} from '@/shop/cart/cart.selectors';
import { addToCart, createCart } from '@/shop/cart/cart.write';
import { hasLostSeats, performanceOf, quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { canChangeCart } from '@/shop/cart/unconfirmedBooking';
import { acknowledgeCartErrors, goToBilling } from '@/shop/checkout/cart.checkout';
import { selectedSkuQuantitiesSelector } from '@/shop/tickets/productSkus/chosenSkus.selectors';
import { resetSelectedSkuForm } from '@/shop/tickets/productSkus/productSkus.actions';
import {
  clearSkuQuantities,
  updateSelectedItemQuantitiesAction,
} from '@/shop/tickets/skuQuantities/skuQuantities.actions';
import {
  assignedSeatSkuQuantitiesSelector,
  getSelectedQuantity,
  getSelectedSkus,
  skuQuantitiesSelector,
} from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import {
  areSeatsRequested,
  areTicketTypesShimmed,
  getAssignedSeatIdsByTicketType,
} from '@/shop/tickets/skuSeating/seatingState.selectors';
import {
  getSeatAssignment,
  getSeatAvailability,
  resetTemporarySeats,
} from '@/shop/tickets/skuSeating/skuSeating.actions';
import { addToCartItem, trackAddToCart } from './addToCart.tracking';
import { findShortage } from './findShortage';
import {
  countOnTickets,
  giveBackLost,
  giveUpTickets,
  handleUnassignSeats,
  isMissedIn,
  removeReleasedItems,
} from './releaseSeats';
import { setSkuFormCartErrorDefinitions, setSkuFormErrors } from './skuForm.errors';
import { skuQuantitiesForCreateOrderSelector } from './skuQuantities.orderSelectors';

/*
 * From the chosen tickets and seats to the cart or to billing.
 */

export interface PurchaseOptions {
  i13n?: Instrumentation;
  /** Buttons that open the cart themselves give just true. */
  cartRouteName?: string | boolean;
  useOrbelCart?: boolean;
  billingRouteName?: string;
  iv2Billing?: boolean;
  routeArgs?: object;
  /** The shopper has said how many tickets it shall be in all: those in the cart for the same time make way. */
  isAll?: boolean;
}

// Seats

/** Lets the service pick the best free seats for all chosen tickets. */
export const handleSeatAssignment = async ({ dispatch, getState }: StoreApi): Promise<void> => {
  const skus = assignedSeatSkuQuantitiesSelector(getState());
  await dispatch(getSeatAssignment({ skus: skus.map(({ ItemId, EquivalencyKey }) => ({ ItemId, EquivalencyKey })) }));
};

export const getSeatAssignmentAndAvailability = () => async (api: StoreApi) => {
  await api.dispatch(getSeatAvailability());
  // Whoever has chosen a number of tickets meanwhile has requested their seats, too.
  if (!areSeatsRequested(api.getState())) await handleSeatAssignment(api);
  return { type: 'getSeatAssignmentAndAvailability' };
};

/** Whoever has not said yet how many it shall be gets seats by `selectItemQuantity`. */
export const loadSeatMapPage =
  () =>
  ({ dispatch, getState }: StoreApi) => {
    const isChosen = getSelectedQuantity(getState()) > 0;
    void dispatch(isChosen ? getSeatAssignmentAndAvailability() : getSeatAvailability());
    return { type: 'loadSeatMapPage' };
  };

/**
 * Has the service hold the seats that the shopper has chosen. For those that it refuses it holds the best ones instead;
 * that is no success, since the shopper has not seen them yet.
 */
export const requestSeatAssignment =
  () =>
  async ({ dispatch, getState }: StoreApi) => {
    const type = 'requestSeatAssignment';
    const state = getState();
    const quantities = assignedSeatSkuQuantitiesSelector(state);
    if (quantities.length === 0 || !areTicketTypesShimmed(state)) return { type, success: true };

    dispatch(toggleOn(toggleSeatConfirmInterstitial));
    try {
      const skus = quantities.map(({ ItemId, EquivalencyKey }) => ({
        ItemId,
        EquivalencyKey,
        SeatId: getAssignedSeatIdsByTicketType(state, { key: EquivalencyKey }),
      }));
      const assigned = await dispatch(getSeatAssignment({ skus }));
      dispatch(resetTemporarySeats());
      if (assigned.error) return { type, success: false };

      const refused = Object.values(assigned.payload.ticketTypes ?? {}).filter(({ errors }) => errors);
      if (refused.length === 0) return { type, success: true };
      const instead = refused.map(({ itemId, equivalencyKey }) => ({ ItemId: itemId, EquivalencyKey: equivalencyKey }));
      await dispatch(getSeatAssignment({ skus: instead, isFallback: true }));
      return { type, success: false };
    } finally {
      dispatch(toggleOff(toggleSeatConfirmInterstitial));
    }
  };

// To the cart and to billing

/** What keeps the tickets from being bought, as the step that ends the flow. */
const findObstacle = async (api: StoreApi) => {
  // The tickets are missing among the records then, and there would seem to be nothing to buy.
  if (api.getState().browse.skuQuantities.status === STATE_ERROR) return setSkuFormErrors();
  if (!(await removeReleasedItems(api))) return setSkuFormCartErrorDefinitions(api);
  const assignment = await api.dispatch(requestSeatAssignment());
  return assignment.success ? undefined : assignment;
};

const endPurchase = (
  api: StoreApi,
  before: AppState,
  activity: 'AddToCartActivity' | 'BuyNowActivity',
  i13n?: Instrumentation,
): void => {
  const { dispatch, getState } = api;
  giveBackLost(api, unpaidItemsSelector(before));
  // Standing tickets are bought in place of the seats that were offered.
  handleUnassignSeats(api, getSelectedSkus(getState()));
  if (activity === 'AddToCartActivity') countOnTickets(api, getSelectedSkus(getState()));
  else giveUpTickets(api, cartItemsSelector(getState()));
  dispatch(resetTemporarySeats());
  const addToCartData = cartItemsSelector(getState()).map((item) =>
    addToCartItem(item, { qty: quantityForCartItem(item), price: item.Price }),
  );
  trackAddToCart(i13n, { category: 'cart', label: activity, addToCartData });
  dispatch(resetForm(skuForm));
};

/**
 * Whether a line of the cart makes way for the chosen tickets: one for the same show and time does when its seats are held no
 * longer, and when those tickets are all that the shopper wants.
 */
export const makesWay =
  (state: AppState, isAll = false) =>
  (item: OrderItem): boolean =>
    (isAll || hasLostSeats(getPacificOrbelDate(), item)) &&
    skuQuantitiesSelector(state).some(({ raw }) => performanceOf(raw) === performanceOf(item));

export const addToCart_goToCart =
  ({ i13n, cartRouteName, useOrbelCart, isAll = false }: PurchaseOptions = {}) =>
  async (api: StoreApi) => {
    const { dispatch, getState } = api;
    const chosen = selectedSkuQuantitiesSelector(getState());
    const obstacle = await findObstacle(api);
    if (obstacle) return obstacle;
    if (!(await canChangeCart(api))) return setSkuFormCartErrorDefinitions(api);
    const before = getState();
    const isReplaced = makesWay(before, isAll);
    const skuQuantities = skuQuantitiesForCreateOrderSelector(before, {
      // Other seats can have the item id of those that make way.
      filterItemsAlreadyInCart: !cartItemsSelector(before).some(isReplaced),
    });
    if (skuQuantities.length > 0) {
      const addition = {
        skuQuantities,
        keysBought: skuQuantitiesSelector(before).map(({ EquivalencyKey }) => EquivalencyKey),
        makesWay: isReplaced,
        isMissed: isMissedIn(api),
        updateQuantities: false,
      };
      const added = await dispatch(addToCart(addition));
      if (hasCartStepFailed(getState(), added)) return setSkuFormCartErrorDefinitions(api);
    }
    endPurchase(api, before, 'AddToCartActivity', i13n);
    // Whoever comes back for another number would get it on top of the first.
    dispatch(resetSelectedSkuForm(chosen.map(({ sku }) => sku)));
    const routeName = String(cartRouteName);
    return useOrbelCart ? goToOrbelCart(routeName) : goToCart({ cartRouteName: routeName });
  };

export const createCart_goToBilling =
  ({ i13n, billingRouteName, iv2Billing, routeArgs }: PurchaseOptions = {}) =>
  async (api: StoreApi) => {
    const { dispatch, getState } = api;
    const obstacle = await findObstacle(api);
    if (obstacle) return obstacle;

    const before = getState();
    const skuQuantities = skuQuantitiesForCreateOrderSelector(before, { filterItemsAlreadyInCart: false });
    if (skuQuantities.length > 0) {
      const cartId = cartIdSelector(before);
      const created = await dispatch(createCart({ cartId, skuQuantities, updateQuantities: false }));
      if (hasCartStepFailed(getState(), created)) return setSkuFormCartErrorDefinitions(api);
    }
    endPurchase(api, before, 'BuyNowActivity', i13n);
    return goToBilling({ billingRouteName, iv2Billing, routeArgs });
  };

/** Sends what is chosen on the SKU screen to the service, so that the cart can be made of it. */
export const sendChosenQuantities = async ({ dispatch, getState }: StoreApi): Promise<void> => {
  dispatch(clearFormErrors(skuForm));
  // As after a start, which loads the cart. Errors that count as seen are told no more.
  if (hasUntoldPrices(getState())) eventBus.emit('cartNews', { havePricesChanged: true });
  await dispatch(acknowledgeCartErrors());
  dispatch(clearSkuQuantities());
  await dispatch(updateSelectedItemQuantitiesAction());
};

export const addToMobileCartFromSkuSelection =
  (options: PurchaseOptions = {}) =>
  async (api: StoreApi) => {
    await sendChosenQuantities(api);
    return (await findShortage(api, selectedSkuQuantitiesSelector(api.getState()))) ?? addToCart_goToCart(options);
  };
