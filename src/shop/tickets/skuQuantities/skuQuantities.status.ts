import type { FetchState } from '@/api/search.fetchStates';

/** Nothing has been requested since the last clearing; the other states are those of every request. */
export const STATE_INITIALIZED = 'initialized';

export type SkuQuantitiesStatus = typeof STATE_INITIALIZED | Exclude<FetchState, 'pending'>;
