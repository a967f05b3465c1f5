import { isAirHotelItem } from '@/api/records/orderItem.helpers';
import { hasPriceChange } from '@/api/transforms/errors';
import type { ErrorRecord } from '@/api/types/errors';
import type { OrderItem } from '@/api/types/orderItems';
import type { SkuQuantity } from '@/api/types/orders';
import type { Action } from '@/core/actionKit';
import { PRODUCT_TYPE, type ProductType } from '@/core/config/productTypes';
import { getPacificOrbelDate } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { UNLOADED_ITEMS } from './cart.constants';
import { type CartStatus, STATE_BOOKED, STATE_ERROR, STATE_PROCESSING, STATE_PROCESSING_PAYMENT } from './cart.states';
import { hasLostSeats, isTripInsuranceItem, quantityForCartItem } from './lines/cartItem.selectors';
import { sortCartItemsForDisplay } from './lines/cartItemOrder';

export const cart = (state: AppState) => state.cart;

/** In lower case, whatever the service makes of it. */
export const cartIdSelector = (state: AppState): string | undefined =>
  state.cart['@CartId']?.toLowerCase() || undefined;

/** After a restart the cart's id is known, but not its lines. */
export const isCartUnloaded = (state: AppState): boolean =>
  Boolean(cartIdSelector(state)) && state.cart.OrderItems === UNLOADED_ITEMS;

export const isSameCart = (id: string | null | undefined, other: string | null | undefined): boolean =>
  Boolean(id) && id?.toLowerCase() === other?.toLowerCase();

/** Whether a booking without a response was that of the cart at hand, not of one before it. */
export const mayBeBooked = ({ cart }: Pick<AppState, 'cart'>): boolean =>
  isSameCart(cart.unconfirmedBooking?.cartId, cart['@CartId']);

// Items

/** As the service lists them. */
export const unorderedCartItemsSelector = (state: AppState): readonly OrderItem[] =>
  state.cart.OrderItems?.OrderItem ?? EMPTY_LIST;

/** The cart's items in the order in which they are shown. An item's place names it in the travelers' form. */
export const cartItemsSelector = createSelector([unorderedCartItemsSelector], sortCartItemsForDisplay);

export const cartItemByItemIdSelector = createSelector([cartItemsSelector], (items) =>
  memoizeEach((itemId: string | undefined) => items.find((item) => item['@ItemId'] === itemId)),
);

/** The whole content of the cart, from which every change of it starts. */
export const cartItemsSkuQuantitiesSelector = createSelector([cartItemsSelector], (items): readonly SkuQuantity[] =>
  items.map((sku) => ({ sku, qty: quantityForCartItem(sku) ?? 0 })),
);

/** What the travelers' form counts on, as a text to compare. Seats that are locked anew keep it. */
export const linesAsText = createSelector([cartItemsSelector], (items): string =>
  items.map((item) => `${item['@EquivalencyKey']} ${quantityForCartItem(item)}`).join('\n'),
);

/** All but the trip insurance. */
export const cartItemsExcludingSupplementaryTypes = createSelector([cartItemsSelector], (items) =>
  items.filter((item) => !isTripInsuranceItem(item)),
);

/** Then no countdown of the whole cart helps any more: the line of those seats says what to do. */
export const hasCartLostSeats = (state: AppState): boolean => {
  const now = getPacificOrbelDate();
  return cartItemsSelector(state).some((item) => hasLostSeats(now, item));
};

export const cartItemTotalQuantity = createSelector([cartItemsExcludingSupplementaryTypes], (items) =>
  items.reduce((sum, item) => sum + (quantityForCartItem(item) ?? 0), 0),
);

/** Each type once. Of a package they are those of its pieces or, with `keepPackageIntact`, one of its own. */
export const productTypesForCartItems = (
  state: AppState,
  { keepPackageIntact = false }: { keepPackageIntact?: boolean } = {},
): readonly ProductType[] => productTypesOfCart(state)(keepPackageIntact);

const productTypesOfCart = createSelector([cartItemsSelector], (items) =>
  memoizeEach((keepPackageIntact: boolean) => productTypesOf(items, keepPackageIntact)),
);

export const productTypesOf = (items: readonly OrderItem[], keepPackageIntact = false): readonly ProductType[] => {
  const piecesOf = (item: OrderItem) => {
    if (item['@xsi.type'] !== 'PackageOrderItem') return [];
    if (keepPackageIntact) return isAirHotelItem(item) ? PRODUCT_TYPE.AIR_HOTEL : [];
    return (item.Components?.OrderItem ?? []).map((component) => component['@ProductTypeCode']);
  };
  const types = items.flatMap((item) => [piecesOf(item), item['@ProductTypeCode']].flat());
  return [...new Set(types.flatMap((type) => type || []))];
};

const hasItemOfType =
  (...types: ProductType[]) =>
  (state: AppState): boolean =>
    cartItemsSelector(state).some(({ '@ProductTypeCode': type }) => type && types.includes(type));

export const containsTourOrAttraction = hasItemOfType(PRODUCT_TYPE.TOUR, PRODUCT_TYPE.ATTRACTION);

export const containsInsurance = (state: AppState): boolean => cartItemsSelector(state).some(isTripInsuranceItem);

// Status

export const cartStatusSelector = (state: AppState): CartStatus => state.cart.status;

export const isProcessingCart = ({ cart: { status } }: AppState): boolean =>
  status === STATE_PROCESSING || status === STATE_PROCESSING_PAYMENT;

export const isCartBookedSelector = (state: AppState): boolean => state.cart.status === STATE_BOOKED;

/** What the next purchase finds in the cart: one that is booked begins anew. */
export const unpaidItemsSelector = (state: AppState): readonly OrderItem[] =>
  isCartBookedSelector(state) ? EMPTY_LIST : cartItemsSelector(state);

// Errors

/** Of the last failure. They outlast a later success, so the status tells whether they still count. */
export const cartErrorsSelector = (state: AppState): readonly ErrorRecord[] => state.cart.errors ?? EMPTY_LIST;

/**
 * Whether a flow has to stop after a step that it has awaited. The status alone does not tell: Billing changes it as soon
 * as it has shown the error.
 */
export const hasCartStepFailed = (state: AppState, { error }: Action): boolean =>
  Boolean(error) || state.cart.status === STATE_ERROR;

/** Whether a load has brought other prices, and no screen has told it yet. */
export const hasUntoldPrices = (state: AppState): boolean =>
  state.cart.status === STATE_ERROR && hasPriceChange(cartErrorsSelector(state));
