/** How far a payment on PayPal's own pages is. The last two also end the addresses to which PayPal sends back. */
export const PAYPAL_STATUS = {
  NEEDS_USER_AUTH: 'needs_user_auth',
  CONTINUE: 'continue',
  CANCELLED: 'cancelled',
} as const;

export type PayPalStatus = (typeof PAYPAL_STATUS)[keyof typeof PAYPAL_STATUS];
