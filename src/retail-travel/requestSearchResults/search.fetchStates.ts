/** How the latest search went, and every other load of the catalogue. */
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
