/** How a request for results, products or what belongs to them went. */
export const STATE_PENDING = 'pending';
export const STATE_PROCESSING = 'processing';
export const STATE_COMPLETE = 'complete';
export const STATE_ERROR = 'error';
/** The service could not be reached. */
export const STATE_NETWORK_ERROR = 'networkError';

export type FetchError = typeof STATE_ERROR | typeof STATE_NETWORK_ERROR;
export type FetchState = typeof STATE_PENDING | typeof STATE_PROCESSING | typeof STATE_COMPLETE | FetchError;

/** What a failed request leaves behind. */
export const fetchErrorOf = (reason?: { message?: string } | null): FetchError =>
  reason?.message?.includes('Failed to fetch') ? STATE_NETWORK_ERROR : STATE_ERROR;

/** The failure, if that is how it went. */
export const fetchErrorIn = (fetchState?: FetchState): FetchError | false =>
  (fetchState === STATE_ERROR || fetchState === STATE_NETWORK_ERROR) && fetchState;

/** Whether there is no response yet, also because nothing has been requested. */
export const isAwaited = (fetchState?: FetchState): boolean =>
  fetchState === STATE_PROCESSING || fetchState === STATE_PENDING;
