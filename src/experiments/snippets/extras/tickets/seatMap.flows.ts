import type { OrderItem } from '@/api/types/orderItems';
import type { Id } from '@/api/types/values';
import { NOOP, type StoreApi, type Thunk } from '@/core/actionKit';
import type { ProductType } from '@/core/config/productTypes';
import type { OrbelDate } from '@/core/dates';
import { FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { resetForm } from '@/core/forms/forms.actions';
import { skuForm } from '@/core/forms/forms.selectors';
import type { Instrumentation } from '@/core/instrumentation';
import { toggleOff, toggleOn } from '@/core/uiSlices/simpleToggle.actions';
import {
  type ToggleSelector,
  toggleSkuOverlayForAddToCart,
  toggleTicketQuantitySelection,
} from '@/core/uiSlices/simpleToggle.selectors';
import { push } from '@/core/webPage/routerActions';
import { seatRouteParams } from '@/shop/buying/chooseSeats';
import { handleUnassignSeats } from '@/shop/buying/releaseSeats';
import {
  addToCart_goToCart,
  createCart_goToBilling,
  getSeatAssignmentAndAvailability,
  makesWay,
  type PurchaseOptions,
  sendChosenQuantities,
} from '@/shop/buying/seatsToCart';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { removeFromCart } from '@/shop/cart/cart.write';
import { assignedSeatSkusSelector } from '@/shop/tickets/productSkus/availableSkus.selectors';
import {
  hasUserSelectedAssignedSeatItemsSelector,
  userSelectedAssignedSeatItemsSelector,
} from '@/shop/tickets/productSkus/chosenSkus.selectors';
import { getProductName } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { getProductSkus } from '@/shop/tickets/productSkus/productSkus.actions';
import {
  clearSkuQuantities,
  resetSelectionQtyAndTicketTypes,
  updateSelectedItemQuantitiesAction,
} from '@/shop/tickets/skuQuantities/skuQuantities.actions';
import { assignedSeatSkuQuantitiesSelector } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { resetSkuSeating } from '@/shop/tickets/skuSeating/skuSeating.actions';
import { toggleSkuAssignedSeatingOverlay, toggleSkuOverlayForBuyNow } from '../pages/simpleToggle.selectors';

/*
 * Ways to a seat map that lies over the ticket types or has a page of its own, and back from it.
 */

const routeTo = (name: string, sku: OrderItem = {}) =>
  push({
    name,
    params: seatRouteParams({
      productId: sku['@ProductId'],
      productName: sku['@ProductName'],
      eventDate: sku.StartDate,
    }),
  });

// To the map

export const goToSeatMap =
  () =>
  ({
    dispatch,
    getState,
    seatRequester = getSeatAssignmentAndAvailability(),
  }: StoreApi & { seatRequester?: ReturnType<typeof getSeatAssignmentAndAvailability> }) => {
    dispatch(resetSkuSeating());
    void dispatch(seatRequester);
    const [quantity] = assignedSeatSkuQuantitiesSelector(getState());
    return quantity && getFeature(getState())(FEATURES.WWW_SEAT_MAP_PAGE)
      ? routeTo('showSeatSelection', quantity.raw)
      : toggleOn(toggleSkuAssignedSeatingOverlay);
  };

/** Leads to a seat map if there are seats to choose, else to billing. The map requests its seats itself. */
const buyNowOrGoTo = (routeName: string, type: string) => (options: PurchaseOptions) => async (api: StoreApi) => {
  const { dispatch, getState } = api;
  dispatch(clearSkuQuantities());
  await dispatch(updateSelectedItemQuantitiesAction());
  const [seated] = userSelectedAssignedSeatItemsSelector(getState());
  if (!seated) return createCart_goToBilling(options);
  handleUnassignSeats(api);
  dispatch(resetSkuSeating());
  dispatch(routeTo(routeName, seated.sku));
  return { type };
};

export const buyNowOrGoToSeatMapPage = buyNowOrGoTo('showSeatSelection', 'buyNowOrGoToSeatMapPage');
export const buyNowOrGoToSeatMapModal = buyNowOrGoTo('showSeatingModal', 'buyNowOrGoToSeatMapModal');

/** Buys what is chosen on the SKU screen, or opens the map over it when there are seats to choose. */
const fromSkuSelection =
  (overlay: ToggleSelector, buy: (options: PurchaseOptions) => Thunk) =>
  (options: PurchaseOptions, hasSeatMap = false) =>
  async (api: StoreApi) => {
    await sendChosenQuantities(api);
    if (!hasSeatMap || !hasUserSelectedAssignedSeatItemsSelector(api.getState())) return buy(options);
    api.dispatch(toggleOn(overlay));
    return goToSeatMap();
  };

export const addToCartFromSkuSelection = fromSkuSelection(toggleSkuOverlayForAddToCart, addToCart_goToCart);
export const buyNowFromSkuSelection = fromSkuSelection(toggleSkuOverlayForBuyNow, createCart_goToBilling);

// From the map over the ticket types

const fromAssignedSeating =
  (overlay: ToggleSelector, buy: (options: PurchaseOptions) => Thunk) =>
  (options: PurchaseOptions) =>
  ({ dispatch }: StoreApi) => {
    dispatch(toggleOff(overlay));
    dispatch(toggleOff(toggleSkuAssignedSeatingOverlay));
    return buy(options);
  };

export const addToCartFromAssignedSeating = fromAssignedSeating(toggleSkuOverlayForAddToCart, addToCart_goToCart);
export const buyNowFromAssignedSeating = fromAssignedSeating(toggleSkuOverlayForBuyNow, createCart_goToBilling);

export const continueFromAssignedSeating =
  (options: PurchaseOptions) =>
  ({ getState }: StoreApi) =>
    toggleSkuOverlayForBuyNow(getState()) ? buyNowFromAssignedSeating(options) : addToCartFromAssignedSeating(options);

export const closeSeatMap =
  ({ i13n, action = 'close' }: { i13n?: Instrumentation; action?: string } = {}) =>
  (api: StoreApi) => {
    const { dispatch, getState } = api;
    if (getFeature(getState())(FEATURES.WWW_RESETSKUFORM_ONSEATMAPCLOSE)) dispatch(resetForm(skuForm));
    dispatch(clearSkuQuantities());
    handleUnassignSeats(api);
    const i13nModel = { action, category: 'Seat Map', label: getProductName(getState()), nonInteraction: false };
    i13n?.executeEvent('click', { i13nModel });
    dispatch(toggleOff(toggleSkuOverlayForBuyNow));
    dispatch(toggleOff(toggleSkuOverlayForAddToCart));
    return toggleOff(toggleSkuAssignedSeatingOverlay);
  };

// To the cart

/** Takes tickets out of the cart whose seats are held no longer, when new ones are chosen for the same time. */
export const removeExpiredSeats =
  () =>
  ({ getState }: StoreApi) => {
    const state = getState();
    const cartItemIds = cartItemsSelector(state)
      .filter(makesWay(state))
      .map((item) => item['@ItemId']);
    return cartItemIds.length > 0 ? removeFromCart({ cartItemIds }) : { ...NOOP, fn: 'removeExpiredSeats' };
  };

// From the product

/** Opens the seat map of a performance, or the given route when it has no seats to choose. */
export const goToSeatSelection =
  ({
    linkDetails,
    startDate,
    productType,
    merchListName,
    showSeatSelectionRouteName = 'showSeatSelection',
  }: {
    linkDetails: { name: string; params: { productID: Id } };
    startDate: OrbelDate;
    productType?: ProductType;
    merchListName?: string;
    showSeatSelectionRouteName?: string;
  }) =>
  async (api: StoreApi) => {
    const { dispatch, getState } = api;
    dispatch(clearSkuQuantities());
    dispatch(resetSelectionQtyAndTicketTypes());
    handleUnassignSeats(api);
    dispatch(resetSkuSeating());
    const dateTime = startDate.toApi(true);
    await dispatch(
      getProductSkus({
        productId: String(linkDetails.params.productID),
        startDateTime: dateTime,
        endDateTime: dateTime,
        ignoreAggregate: true,
        sort: { '@By': 'PRICE', '@Order': 'ASC' },
        includeProductMetrics: true,
        includeUnavailable: true,
        productTypeForHeader: productType,
        productType,
        merchListName,
      }),
    );
    if (assignedSeatSkusSelector(getState()).length === 0) return push(linkDetails);
    dispatch(toggleOn(toggleTicketQuantitySelection));
    return push({ ...linkDetails, name: showSeatSelectionRouteName });
  };
