import { ProductInfo } from '@/api/api.constants';
import { isAirHotelItem } from '@/api/records/orderItem.helpers';
import { errorWithText, isBookedAlready, recordsOfRefusal } from '@/api/transforms/errors';
import type { ErrorRecord } from '@/api/types/errors';
import type { OrderItem } from '@/api/types/orderItems';
import type { Order } from '@/api/types/orders';
import { type Action, type ActionError, createAction, createActionThunk, type StoreApi } from '@/core/actionKit';
import { FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { memoizedThrottle } from '@/core/util/memoizedThrottle';
import { memoizeEach } from '@/core/util/memoizeEach';
import { navigateAfterStateSaved } from '@/core/webPage/externalNav.actions';
import { push } from '@/core/webPage/routerActions';
import { getAncillaryData } from '@/shop/catalog/ancillaryData/ancillaryData.actions';
import { getProductCatalogData } from '@/shop/catalog/catalogData/catalogData.actions';
import { CONSTANTS } from './cart.constants';
import { loadOrder } from './cart.orderBuilder';
import { cartIdSelector, isCartUnloaded, mayBeBooked } from './cart.selectors';
import type { CartStatus } from './cart.states';
import { missingStaticProductDataForCartSelector } from './lines/cartPicture.selectors';

export const resetCart = createAction(CONSTANTS.RESET_CART);

/** An error with its records makes the cart one that has failed. */
export const updateCartStatus = createAction(
  CONSTANTS.UPDATE_CART_STATUS,
  (status: CartStatus | ActionError) => status,
);

/** Makes it one that has failed with an error which the app has found itself. */
export const failCart = (id: string, defaultMessage: string) => updateCartStatus(errorWithText(id, defaultMessage));

// Loading

const { Flags } = ProductInfo;

/** What the lines of the cart and the confirmation show of their products. */
const productInfoFlags =
  Flags.Sellable |
  Flags.Address |
  Flags.Description |
  Flags.ShortDescription |
  Flags.Rating |
  Flags.CustomerRating |
  Flags.Images |
  Flags.Videos |
  Flags.TheaterMaps |
  Flags.PhoneNumber |
  Flags.TollFreePhoneNumber |
  Flags.URL |
  Flags.Details |
  Flags.Categories |
  Flags.DefaultHours |
  Flags.PropertyName |
  Flags.Provider;

/** Loads what lines show of their products, as far as the catalogue lacks it. */
export const loadProductsOf =
  (items: readonly OrderItem[] = EMPTY_LIST) =>
  async ({ dispatch, getState }: StoreApi): Promise<void> => {
    const cart = { OrderItems: { OrderItem: [...items] } };
    const productId = missingStaticProductDataForCartSelector({ state: getState(), cart });
    if (productId.length > 0) await dispatch(getProductCatalogData({ productId, productInfoFlags }));
  };

const revisionOf = ({ cart }: AppState) => cart.revision;

/** Screens that open one after another load the same cart. After a change its earlier response is of no use. */
const requestOrderIn = memoizeEach(({ dispatch, getState }: StoreApi) =>
  memoizedThrottle(
    async (cartId: string | null | undefined): Promise<Order> => {
      const order = await loadOrder(cartId);
      if (order.OrderItems?.OrderItem?.some(isAirHotelItem)) {
        for (const dataName of ['Aircraft', 'Airports', 'Airlines']) void dispatch(getAncillaryData({ dataName }));
      }
      await dispatch(loadProductsOf(order.OrderItems?.OrderItem));
      return order;
    },
    1000,
    (cartId) => `${cartId} ${revisionOf(getState())}`,
  ),
);

const loadOrderOf = createActionThunk(
  CONSTANTS.LOAD_CART,
  (cartId: string | null | undefined, api: StoreApi) => requestOrderIn(api)(cartId),
  (cartId) => cartId,
);

/** Carries the cart's revision, by which the reducer tells a response that is stale after a write or a reset. */
export const loadCart = (cartId: string | null | undefined) => (api: StoreApi) => ({
  ...loadOrderOf(cartId)(api),
  revision: revisionOf(api.getState()),
});

interface EnsuredCart extends Action {
  /** What the service says of a cart that it no longer sells. */
  errors?: ErrorRecord[];
  /** Why nothing may be bought now. */
  failure?: ActionError;
}

/**
 * Loads a cart of which only the id is known, as after a restart, or whose booking had no response. One that the service
 * refuses, since it is booked or forgotten, is given up. Who has paid without knowing it hears of it before buying more.
 */
export const ensureCartLoaded =
  () =>
  async ({ dispatch, getState }: StoreApi): Promise<EnsuredCart> => {
    const type = 'ensureCartLoaded';
    const mayBePaid = mayBeBooked(getState());
    if (!isCartUnloaded(getState()) && !mayBePaid) return { type };
    const loaded = await dispatch(loadCart(cartIdSelector(getState())));
    if (!loaded.error) return { type };
    const { payload: failure } = loaded;
    const errors = recordsOfRefusal(failure);
    // Another load may have brought the cart meanwhile, and a refusal for its prices alone brings it, too.
    const isLoaded = !isCartUnloaded(getState());
    if (!errors) return isLoaded && !mayBePaid ? { type } : { type, failure };
    const isBooked = isBookedAlready(errors);
    if (isLoaded && !isBooked) return { type };
    dispatch(resetCart());
    return { type, errors, failure: isBooked && mayBePaid ? failure : undefined };
  };

// To the cart

/**
 * Ends a flow as a web page would go on to the cart. It opens nothing in the app, where the screen that has begun the
 * flow does so.
 */
export const goToCart =
  ({ cartRouteName }: { cartRouteName: string }) =>
  ({ getState }: StoreApi) =>
    getFeature(getState())(FEATURES.GO_TO_ORBEL_CART) ? goToOrbelCart(cartRouteName) : goToZovoruCart(getState());

export const goToOrbelCart = (name: string) => push({ name });

export const restoreCartPath = (cartId: string | undefined) => `/mytrip/app/RestoreCart/${cartId ?? ''}`;

export const goToZovoruCart = (state: AppState) => navigateAfterStateSaved(restoreCartPath(cartIdSelector(state)));
