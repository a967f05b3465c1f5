export const STATE_INITIALIZED = 'initialized';
export const STATE_PROCESSING = 'processing';
export const STATE_COMPLETE = 'complete';
export const STATE_ERROR = 'error';
export const STATE_NETWORK_ERROR = 'networkError';

export type SkuQuantitiesStatus =
  | typeof STATE_INITIALIZED
  | typeof STATE_PROCESSING
  | typeof STATE_COMPLETE
  | typeof STATE_ERROR
  | typeof STATE_NETWORK_ERROR;
