import { filterIsAvailable } from '@/api/records/product.helpers';
import type { Availability, OrderItem } from '@/api/types/orderItems';
import { type OrbelDate, orbelDateFromServerString } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { getSkus } from './loadedSkus.selectors';

/*
 * Which of the ticket types at hand can be had, with and without chosen seats, and how many of each.
 */

export const getSkuByEquivalencyKey = (
  state: AppState,
  { equivalencyKey }: { equivalencyKey?: string },
): OrderItem | undefined =>
  equivalencyKey ? getSkus(state).find((sku) => sku['@EquivalencyKey'] === equivalencyKey) : EMPTY_RECORD;

export const getAvailableSkusList = createSelector([getSkus], (skus) => filterIsAvailable(skus));

export const assignedSeatSkusSelector = createSelector([getAvailableSkusList], (skus) =>
  skus.filter((sku) => sku['@SupportsAssignedSeats']),
);

export const assignedSeatSkuKeysSelector = createSelector([assignedSeatSkusSelector], (skus) =>
  skus.flatMap((sku) => sku['@EquivalencyKey'] ?? []),
);

export const generalAdmissionSkusSelector = createSelector([getAvailableSkusList], (skus) =>
  skus.filter((sku) => !sku['@SupportsAssignedSeats']),
);

/** The cheapest first. */
export const priceSortedAssignedSeatingSkus = createSelector([assignedSeatSkusSelector], (skus) =>
  [...skus].sort((a, b) => (a.Price ?? 0) - (b.Price ?? 0)),
);

// Quantities

export type SkuAvailability = Availability & { minimumQuantity?: number };

/** By equivalency key. */
type SkuAvailabilities = Readonly<Record<string, SkuAvailability>>;

const availabilitiesOf = (skus: readonly OrderItem[]): SkuAvailabilities =>
  Object.fromEntries(
    skus.map((sku) => [
      sku['@EquivalencyKey'] ?? '',
      { ...sku.Availability?.[0], minimumQuantity: sku.MinPurchaseQuantity },
    ]),
  );

export const getAllSkusAvailability = createSelector([getSkus], availabilitiesOf);

const availabilitiesByKeys = createSelector([getSkus], (skus) =>
  memoizeEach(
    (keys: readonly string[]) => availabilitiesOf(skus.filter((sku) => keys.includes(sku['@EquivalencyKey'] ?? ''))),
    (keys) => keys.join('\n'),
  ),
);

/** What is available of some ticket types, by their equivalency keys. Equal keys give the same record. */
export const getSkusByEquivalencyKeys = (state: AppState, { keys }: { keys?: readonly string[] }): SkuAvailabilities =>
  keys?.length ? availabilitiesByKeys(state)(keys) : EMPTY_RECORD;

/** Of the ticket type of which most are left. */
export const maxAvailableTickets = createSelector([getAllSkusAvailability], (availabilities) =>
  Math.max(0, ...Object.values(availabilities).map(({ QuantityAvailable = 0 }) => QuantityAvailable)),
);

/** The last time that somebody bought one of them. */
export const getLastPurchaseTimeOfAllSkus = createSelector([getSkus], (skus): OrbelDate | undefined =>
  skus
    .flatMap(({ LastPurchase }) => (LastPurchase ? orbelDateFromServerString(LastPurchase) : []))
    .reduce<OrbelDate | undefined>((latest, date) => (latest && latest >= date ? latest : date), undefined),
);
