import type { SavedState } from '@/core/persistence/storageEngine';
import type { AppState } from '@/core/store/state';
import { isRecord } from '@/core/util/isRecord';

/**
 * The first screen does not wait for ever for a slow storage, so the shopper can have begun anew before the saved state
 * is there. It is laid over the present one, which must not mix two accounts, two carts or the tickets of two shows: of
 * these the present one stays whole. The favourites of both count.
 */
export function withoutReplaced(saved: SavedState, state: AppState | undefined): SavedState {
  if (!state) return saved;
  const kept = { ...saved };
  if (state.myAccount.accessToken) {
    delete kept.myAccount;
    delete kept.confirmation;
    kept.ui = without(kept.ui, 'forms');
    kept.cart = without(kept.cart, 'GiftCards', 'PayPal', 'BalanceDue');
  }
  // A payment without a response is asked about all the same.
  if (state.cart['@CartId']) kept.cart = only(kept.cart, 'unconfirmedBooking');
  const { skuQuantities, skuSeating } = state.browse;
  if (Object.keys({ ...skuQuantities.skus, ...skuSeating.seats, ...skuSeating.ticketTypes }).length > 0)
    kept.browse = without(kept.browse, 'skuQuantities', 'skuSeating');
  if (Array.isArray(saved.favoritedProducts))
    kept.favoritedProducts = [...new Set([...state.favoritedProducts, ...saved.favoritedProducts])];
  return kept;
}

const without = (branch: unknown, ...names: readonly string[]) =>
  isRecord(branch) ? Object.fromEntries(Object.entries(branch).filter(([name]) => !names.includes(name))) : branch;

const only = (branch: unknown, kept: string) =>
  isRecord(branch) && kept in branch ? { [kept]: branch[kept] } : undefined;
