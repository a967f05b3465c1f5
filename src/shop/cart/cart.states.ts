/** What the cart's `status` can be. */
export const STATE_PENDING = 'pending';
export const STATE_PROCESSING = 'processing';
export const STATE_CREATED = 'created';
export const STATE_LOADED = 'loaded';
export const STATE_MODIFIED = 'modified';
export const STATE_VALIDATED = 'validated';
export const STATE_PROCESSING_PAYMENT = 'processing_payment';
export const STATE_BOOKED = 'booked';
export const STATE_ERROR = 'error';
export const STATE_ERROR_SEEN = 'error_seen';

export type CartStatus =
  | typeof STATE_PENDING
  | typeof STATE_PROCESSING
  | typeof STATE_CREATED
  | typeof STATE_LOADED
  | typeof STATE_MODIFIED
  | typeof STATE_VALIDATED
  | typeof STATE_PROCESSING_PAYMENT
  | typeof STATE_BOOKED
  | typeof STATE_ERROR
  | typeof STATE_ERROR_SEEN;
