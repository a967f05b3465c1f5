/** Flags of the phone app's own screens. */
export const FEATURES = {
  IMAGE_EXAMPLE: '172543586',
  /** Sign-in with Facebook, Google and Apple. */
  THIRD_PARTY_LOGIN: '171117369',
  /** A cart that holds several items; without it, each choice of tickets goes straight to the payment. */
  NATIVE_CART: '172986793',
  /** One more link among the terms at the payment. */
  COVID_19_TERMS: '174027354',
} as const;
