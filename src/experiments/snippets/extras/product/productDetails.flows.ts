import type { SkuQuantity } from '@/api/types/orders';
import { type Action, createAction, type StoreApi } from '@/core/actionKit';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { push } from '@/core/webPage/routerActions';
import { updateCartStatus } from '@/shop/cart/cart.load';
import { STATE_ERROR_SEEN } from '@/shop/cart/cart.states';
import { getOrderItems } from '@/shop/product/productDetails.actions';
import { CONSTANTS } from '@/shop/product/productDetails.constants';
import { getProductId } from '@/shop/product/productState.selectors';
import { hasCartErrorSelector, isModifiedCartReadySelector } from '../cart/cartState.selectors';
import { restaurantTableSearchCriteria, restaurantTableSearchDateTime } from '../pages/forms.selectors';
import { toggleRestaurantTableSearch } from '../pages/simpleToggle.selectors';
import { getSkuQuantitiesThatMatchRestaurantTableSearchCriteria } from './restaurantTables.selectors';

const noop = createAction(CONSTANTS.NOOP, () => null);

export const displaySpinner =
  (show: boolean) =>
  ({ getState }: StoreApi): Action =>
    Boolean(toggleRestaurantTableSearch(getState())) === show ? noop() : toggle(toggleRestaurantTableSearch);

interface Steps {
  updateCart: (skuQuantities: readonly SkuQuantity[]) => Promise<unknown>;
  /** Leaves the page. What it returns is dispatched. */
  navigate: () => Action | void;
}

/** The spinner stays on while the next page opens. */
export const updateCartThenNavigate =
  ({ updateCart, navigate, skuQuantities }: Steps & { skuQuantities: readonly SkuQuantity[] }) =>
  async ({ dispatch, getState }: StoreApi) => {
    dispatch(displaySpinner(true));
    await updateCart(skuQuantities);
    return isModifiedCartReadySelector(getState()) ? navigate() : displaySpinner(false);
  };

/** Puts the table into the cart that fits what the shopper has chosen, when there is exactly one. */
export const findATable =
  ({ updateCart, navigate }: Steps) =>
  async ({ dispatch, getState }: StoreApi) => {
    dispatch(displaySpinner(true));
    if (hasCartErrorSelector(getState())) dispatch(updateCartStatus(STATE_ERROR_SEEN));

    const dateTime = restaurantTableSearchDateTime(getState());
    await dispatch(
      getOrderItems({
        startDateTime: dateTime,
        endDateTime: dateTime,
        quantity: Number(restaurantTableSearchCriteria(getState()).partySize),
        productId: getProductId(getState()),
        sort: { '@By': 'START_DATE' },
      }),
    );
    const skuQuantities = getSkuQuantitiesThatMatchRestaurantTableSearchCriteria(getState());
    return skuQuantities.length === 1
      ? updateCartThenNavigate({ updateCart, navigate, skuQuantities })
      : displaySpinner(false);
  };

// Other pages

/** Larger parties book elsewhere. */
export const redirectToGroupTravelPage = (partySize: string) =>
  partySize === '5' || partySize === '5+' ? push('/groups/grouptravel') : noop();

export const redirectToSkuSelectionPage = ({ params, name }: { params?: object; name: string }) =>
  push({ name, params });
