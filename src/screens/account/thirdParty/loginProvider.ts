/** The services with whose accounts a shopper can sign in, under the names that the seller knows them by. */
export const LOGIN_PROVIDER = { APPLE: 'APPLE', FACEBOOK: 'FACEBOOK', GOOGLE: 'GOOGLE' } as const;

export type LoginProvider = (typeof LOGIN_PROVIDER)[keyof typeof LOGIN_PROVIDER];
