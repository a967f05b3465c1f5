import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import { STATE_COMPLETE, STATE_ERROR, STATE_PROCESSING } from '@/api/search.fetchStates';
import type { OrderItem } from '@/api/types/orderItems';
import type { SkuQuantity } from '@/api/types/orders';
import { type Action, type ActionsOf, type FailedAction, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type * as actions from './skuQuantities.actions';
import { CONSTANTS } from './skuQuantities.constants';
import { type SkuQuantitiesStatus, STATE_INITIALIZED } from './skuQuantities.status';

/** A ticket type in the quantity that the shopper wants. The service knows each quantity under an item id of its own. */
export interface SkuQuantityRecord {
  EquivalencyKey?: string;
  ItemId?: string;
  SupportsAssignedSeats?: boolean;
  Quantity?: number;
  raw: OrderItem;
}

/** A request under way. */
interface PendingRequest {
  /** The very object that all phases of the request carry. */
  meta: unknown;
  /** The ticket types for which its response still counts. None of them is left when it is null. */
  ticketTypes: readonly (string | undefined)[] | null;
}

export interface SkuQuantitiesState {
  /** By equivalency key, in the order in which they were chosen. */
  skus: Readonly<Record<string, SkuQuantityRecord>>;
  /** What the shopper has chosen on the seat screen. */
  selection: { quantity: number; ticketTypes: readonly string[] };
  status: SkuQuantitiesStatus;
  pending?: readonly PendingRequest[];
}

declare module '@/core/store/state' {
  interface BrowseState {
    skuQuantities: SkuQuantitiesState;
  }
}

const logger = createLogger('orbel-app-retail-travel.skuQuantities.reducer');

const noSelection = { quantity: 0, ticketTypes: EMPTY_LIST };

// Stale responses

/** From now on, requests under way don't count for these ticket types; without a list, for none at all. */
const withoutPending = (
  { pending, ...state }: SkuQuantitiesState,
  ticketTypes?: readonly (string | undefined)[],
): SkuQuantitiesState => {
  if (!pending) return state;
  const stillWanted = (held: PendingRequest['ticketTypes']) => {
    const left = ticketTypes && held?.filter((key) => !ticketTypes.includes(key));
    return left?.length ? left : null;
  };
  return {
    ...state,
    pending: pending.map((request) => ({ ...request, ticketTypes: stillWanted(request.ticketTypes) })),
  };
};

const started = (
  state: SkuQuantitiesState,
  { meta }: Action,
  ticketTypes: readonly (string | undefined)[],
): SkuQuantitiesState => ({
  ...state,
  status: STATE_PROCESSING,
  pending: [...(state.pending ?? []), { meta, ticketTypes }],
});

/**
 * Ends a request: `settle` gets the state without it, and a test for the ticket types for which its response counts. It
 * is not called for a stale one. An action that was never started counts for all.
 */
const settled = (
  { pending = [], ...state }: SkuQuantitiesState,
  { meta }: Action,
  settle: (state: SkuQuantitiesState, isWanted: (ticketType?: string) => boolean) => SkuQuantitiesState,
): SkuQuantitiesState => {
  const ended = pending.find((request) => request.meta === meta);
  const others = pending.filter((request) => request !== ended);
  const rest = others.length > 0 ? { ...state, pending: others } : state;
  if (!ended) return settle(rest, () => true);
  const { ticketTypes } = ended;
  return ticketTypes ? settle(rest, (ticketType) => ticketTypes.includes(ticketType)) : rest;
};

const failed =
  (text: string) =>
  (state: SkuQuantitiesState, action: FailedAction): SkuQuantitiesState =>
    settled(state, action, (rest) => {
      logger.error(text, state, action.payload);
      return { ...rest, status: STATE_ERROR };
    });

// Records

const withRecords = (state: SkuQuantitiesState, quantities: readonly SkuQuantity[]): SkuQuantitiesState => {
  const records = quantities.map(({ sku, qty }): [string, SkuQuantityRecord] => [
    String(sku['@EquivalencyKey']),
    {
      EquivalencyKey: sku['@EquivalencyKey'],
      ItemId: sku['@ItemId'],
      SupportsAssignedSeats: sku['@SupportsAssignedSeats'],
      Quantity: qty,
      raw: sku,
    },
  ]);
  return { ...state, skus: { ...state.skus, ...Object.fromEntries(records) } };
};

const withoutRecords = (state: SkuQuantitiesState, keys?: readonly string[]): SkuQuantitiesState => {
  if (!keys?.length) return { ...withoutPending(state), skus: EMPTY_RECORD };
  const kept = Object.entries(state.skus).filter(([key]) => !keys.includes(key));
  return { ...withoutPending(state, keys), skus: Object.fromEntries(kept) };
};

/** How many of each ticket type the shopper wants. */
export const skuQuantitiesReducer = handleActions<
  SkuQuantitiesState,
  ActionsOf<typeof actions> | Action<typeof STORAGE_LOAD>
>(
  {
    [CONSTANTS.GET_SKU_QUANTITIES]: {
      start: (state, action) => {
        logger.log('started receiving quantity encoded skus', state, action.meta);
        return started(
          withoutRecords(state),
          action,
          action.meta.map(({ sku }) => equivalencyKey(sku)),
        );
      },
      next: (state, action) =>
        settled(state, action, (rest, isWanted) => {
          logger.log('done receiving quantity encoded skus', state, action.payload);
          const quantities = action.payload.skus.filter(({ sku }) => isWanted(equivalencyKey(sku)));
          return { ...withRecords(rest, quantities), status: STATE_COMPLETE };
        }),
      throw: failed('error receiving quantity encoded skus'),
    },
    [CONSTANTS.UPDATE_ITEM_QUANTITY]: {
      start: (state, action) => {
        logger.log('started update item quantity', state, action.meta);
        const ticketTypes = action.meta.items.map(({ EquivalencyKey }) => EquivalencyKey);
        return started(withoutPending(state, ticketTypes), action, ticketTypes);
      },
      next: (state, action) =>
        settled(state, action, (rest, isWanted) => {
          logger.log('done updating item quantity', state, action.payload);
          const wanted = action.payload.filter((_, index) => isWanted(action.meta.items[index]?.EquivalencyKey));
          // Without an item, the service doesn't have that many.
          const items = wanted.flatMap(({ UpdateItemQuantityResponse }) => UpdateItemQuantityResponse?.OrderItem ?? []);
          const quantities = items.map((sku) => ({ sku, qty: sku.Availability?.[0]?.Quantity }));
          const status = items.length === wanted.length ? STATE_COMPLETE : STATE_ERROR;
          return { ...withRecords(rest, quantities), status };
        }),
      throw: failed('error updating item quantity'),
    },
    [CONSTANTS.CLEAR_SKU_QUANTITIES]: {
      next: (state, { payload: keys }) => {
        logger.log('done clearing sku quantities', state, keys);
        return { ...withoutRecords(state, keys), status: STATE_COMPLETE };
      },
      throw: failed('error clearing sku quantities'),
    },

    [CONSTANTS.SELECT_QUANTITY]: {
      next: (state, { payload }) => {
        logger.log('done selecting quantity', state, payload);
        return { ...state, selection: { ...state.selection, quantity: payload.quantity } };
      },
      throw: failed('error updating select quantity'),
    },
    [CONSTANTS.SELECT_TICKET_TYPE]: {
      next: (state, { payload: { ticketType } }) => {
        logger.log('done selecting ticket type', state, ticketType);
        const ticketTypes = ticketType ? [ticketType].flat() : EMPTY_LIST;
        return { ...state, selection: { ...state.selection, ticketTypes } };
      },
      throw: failed('error updating select ticket type'),
    },
    [CONSTANTS.RESET_SELECTION]: {
      next: (state) => {
        logger.log('done resetting quantity and ticketTypes selection', state);
        return { ...state, selection: noSelection };
      },
    },

    // Requests end with the app.
    [STORAGE_LOAD]: ({ pending: _, ...state }) =>
      state.status === STATE_PROCESSING ? { ...state, status: STATE_INITIALIZED } : state,
  },
  { skus: EMPTY_RECORD, selection: noSelection, status: STATE_INITIALIZED },
);
