/** How tickets reach the shopper, where the app tells it apart. */
export const FULFILLMENT_TYPE = { PRINT_AT_HOME: 'PRINT_AT_HOME' } as const;
