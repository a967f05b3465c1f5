import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { buildConfig } from '../buildConfig';

export interface GoogleUser {
  id: string;
  email: string;
  givenName: string | null;
  familyName: string | null;
}

/** On Android the kit forgets its settings with each restart, and then refuses all but `hasPreviousSignIn`. */
const configuredKit = (): typeof GoogleSignin => {
  GoogleSignin.configure({
    scopes: ['email', 'profile'],
    webClientId: buildConfig.GOOGLE_SIGN_IN_WEB_CLIENT_ID,
    iosClientId: buildConfig.GOOGLE_SIGN_IN_IOS_CLIENT_ID,
  });
  return GoogleSignin;
};

export const googleKit = {
  /** Nobody when the shopper cancels. Other failures carry the kit's `code`. */
  async signIn(): Promise<GoogleUser | undefined> {
    const kit = configuredKit();
    await kit.hasPlayServices();
    const response = await kit.signIn();
    return response.type === 'success' ? response.data.user : undefined;
  },

  isSignedIn: async (): Promise<boolean> => GoogleSignin.hasPreviousSignIn(),

  /**
   * Signs in silently first: the kit would give the token of the last sign-in, which is good for an hour. There is none when
   * the phone no longer knows the shopper.
   */
  async getTokens(): Promise<{ idToken?: string }> {
    const kit = configuredKit();
    const { type } = await kit.signInSilently();
    if (type === 'noSavedCredentialFound') return {};
    const { idToken } = await kit.getTokens();
    return { idToken };
  },

  async signOut(): Promise<void> {
    await configuredKit().signOut();
  },
};
