import * as Apple from 'expo-apple-authentication';

export interface AppleAccount {
  user: string;
  /** Told at the first sign-in only, as the name is. */
  email: string | null;
  fullName: { givenName: string | null; familyName: string | null } | null;
  identityToken: string | null;
  authorizationCode: string | null;
  /** Apple takes the shopper for a person. */
  isLikelyReal?: boolean;
}

const { LIKELY_REAL } = Apple.AppleAuthenticationUserDetectionStatus;
const { AUTHORIZED } = Apple.AppleAuthenticationCredentialState;

const requestedScopes = [Apple.AppleAuthenticationScope.FULL_NAME, Apple.AppleAuthenticationScope.EMAIL];

export const appleKit = {
  isSupported: (): Promise<boolean> => Apple.isAvailableAsync().catch(() => false),

  /** Nobody when the shopper cancels. With the id of an earlier sign-in, that one is refreshed. */
  async signIn(user?: string): Promise<AppleAccount | undefined> {
    try {
      const account = await (user
        ? Apple.refreshAsync({ user, requestedScopes })
        : Apple.signInAsync({ requestedScopes }));
      return { ...account, isLikelyReal: account.realUserStatus === LIKELY_REAL };
    } catch (error) {
      if (error instanceof Error && 'code' in error && error.code === 'ERR_REQUEST_CANCELED') return undefined;
      throw error;
    }
  },

  /** Whether the app may still know a shopper, in words for the log. */
  async credentialState(user: string): Promise<string> {
    const state = await Apple.getCredentialStateAsync(user);
    return state === AUTHORIZED ? 'AUTHORIZED' : `state: ${state}`;
  },

  /** Tells when a shopper has taken back, in the phone's settings, that the app may know them. Only where it is supported. */
  onRevoked(listener: () => void): () => void {
    const subscription = Apple.addRevokeListener(listener);
    return () => subscription.remove();
  },
};
