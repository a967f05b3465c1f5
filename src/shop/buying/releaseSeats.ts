import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import type { OrderItem } from '@/api/types/orderItems';
import type { StoreApi } from '@/core/actionKit';
import { FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { memoizeEach } from '@/core/util/memoizeEach';
import { cartItemsSelector, mayBeBooked } from '@/shop/cart/cart.selectors';
import { removeFromCart } from '@/shop/cart/cart.write';
import { countOf } from '@/shop/cart/lines/lineChanges';
import { canChangeCart } from '@/shop/cart/unconfirmedBooking';
import { ticketTypesWithAssignedSeats } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { type SeatsReleased, unassignSeats } from '@/shop/tickets/skuSeating/skuSeating.actions';

/*
 * Seats that are given back leave the cart too. Nobody waits for that while seats are being chosen; whoever then writes the
 * cart does, since a line that is still there would be bought beside the new one.
 */

/**
 * Call it after a write, with the lines that were in the cart before and that nobody has removed: seats of which none are
 * left there are given back.
 */
export const giveBackLost = (
  { dispatch, getState }: Pick<StoreApi, 'dispatch' | 'getState'>,
  lines: readonly OrderItem[],
): void => {
  const held = cartItemsSelector(getState());
  const skus = lines
    .filter((item) => item['@SupportsAssignedSeats'] && countOf(held, item) === 0)
    .map((item) => ({ itemId: item['@ItemId'], equivalencyKey: item['@EquivalencyKey'] }));
  // An order that has had no response may still be booked with them.
  if (skus.length > 0 && !getState().cart.unconfirmedBooking) void dispatch(unassignSeats({ skus }));
};

/** Removes a line for the shopper. Others can leave the cart with it, such as a child's ticket, which does not stay alone. */
export const removeLine = async (
  api: Pick<StoreApi, 'dispatch' | 'getState'>,
  itemId: string | undefined,
): Promise<void> => {
  const others = cartItemsSelector(api.getState()).filter((item) => item['@ItemId'] !== itemId);
  const removed = await api.dispatch(removeFromCart({ cartItemIds: [itemId] }));
  if (!removed.error) giveBackLost(api, others);
};

interface Releases {
  /** Ticket types whose lines are perhaps still in the cart. */
  ticketTypes: Set<SeatsReleased>;
  removal: Promise<boolean>;
  /** Ticket types in the cart on which the shopper does not count, by equivalency key. */
  givenUp: Set<unknown>;
}

const releasesOf = memoizeEach((_: StoreApi): Releases => ({
  ticketTypes: new Set(),
  removal: Promise.resolve(true),
  givenUp: new Set(),
}));

/** For what was to be paid at once, and for seats in whose place the shopper means to choose others: nobody misses them. */
export const giveUpTickets = (api: StoreApi, items: readonly OrderItem[]): void => {
  for (const item of items) releasesOf(api).givenUp.add(equivalencyKey(item));
};

/** For tickets that are put into the cart to stay there. */
export const countOnTickets = (api: StoreApi, equivalencyKeys: readonly string[]): void => {
  for (const key of equivalencyKeys) releasesOf(api).givenUp.delete(key);
};

/** Tells of a line that makes way whether the shopper counts on it. Without a cart they have only what they choose. */
export const isMissedIn =
  (api: StoreApi) =>
  (item: OrderItem): boolean =>
    getFeature(api.getState())(FEATURES.NATIVE_CART) && !releasesOf(api).givenUp.has(equivalencyKey(item));

/**
 * Resolves when all removals have ended: to false when a line could not be removed, or turns out to be paid. The next call
 * tries it again.
 */
export const removeReleasedItems = (api: StoreApi): Promise<boolean> => {
  const releases = releasesOf(api);
  const remove = async () => {
    const released = [...releases.ticketTypes];
    if (released.length === 0 && !api.getState().cart.unconfirmedBooking) return true;
    if (!(await canChangeCart(api))) return false;
    const cartItemIds = cartItemsSelector(api.getState())
      .filter((item) => released.some((ticketType) => isLineOf(item, ticketType)))
      .map((item) => item['@ItemId']);
    if (cartItemIds.length > 0) {
      const { error } = await api.dispatch(
        removeFromCart({ cartItemIds, awaitsOthers: true, isMissed: isMissedIn(api) }),
      );
      if (error) return false;
    }
    for (const ticketType of released) releases.ticketTypes.delete(ticketType);
    return true;
  };
  // One after another: each writes the whole cart.
  releases.removal = releases.removal.then(remove).catch(() => false);
  return releases.removal;
};

/** The item id changes with the quantity, but the service holds seats for the ticket type. */
const isLineOf = (item: OrderItem, { itemId, equivalencyKey }: SeatsReleased): boolean =>
  Boolean(itemId && itemId === item['@ItemId']) ||
  Boolean(equivalencyKey && equivalencyKey === item['@EquivalencyKey']);

export const unassignSeatsAndRemoveFromCart =
  ({ skus }: { skus: readonly SeatsReleased[] }) =>
  (api: StoreApi) => {
    for (const ticketType of skus) releasesOf(api).ticketTypes.add(ticketType);
    const state = api.getState();
    const { unconfirmedBooking } = state.cart;
    // The shopper may have paid without knowing it. Only a purchase asks, since it can tell.
    const hasToAsk = unconfirmedBooking && (!unconfirmedBooking.isInDoubt || mayBeBooked(state));
    if (!hasToAsk) void removeReleasedItems(api);
    return unassignSeats({ skus });
  };

/** Gives back all seats that are held, except those of some ticket types. */
export const handleUnassignSeats = ({ dispatch, getState }: StoreApi, keptKeys: readonly string[] = []): void => {
  const skus = ticketTypesWithAssignedSeats(getState()).filter(
    ({ itemId, equivalencyKey = '' }) => itemId && !keptKeys.includes(equivalencyKey),
  );
  if (skus.length > 0) void dispatch(unassignSeatsAndRemoveFromCart({ skus }));
};
