import { STATE_COMPLETE, STATE_ERROR, STATE_NETWORK_ERROR, STATE_PROCESSING } from '@/api/search.fetchStates';

/** No request since the start. */
export const STATE_INITIALIZED = 'initialized';
/** Shows seats that the shopper has chosen and the service does not hold yet. */
export const STATE_SHIMMED = 'shimmed';

/** The first of these that any ticket type has stands for all of them. */
export const statusPriority = [
  STATE_NETWORK_ERROR,
  STATE_ERROR,
  STATE_PROCESSING,
  STATE_SHIMMED,
  STATE_COMPLETE,
  STATE_INITIALIZED,
] as const;

export type SeatingStatus = (typeof statusPriority)[number];
