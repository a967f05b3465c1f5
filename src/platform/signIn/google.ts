import { GoogleSignin } from '@react-native-google-signin/google-signin';

export interface GoogleUser {
  id: string;
  email: string;
  givenName: string | null;
  familyName: string | null;
}

export interface GoogleSettings {
  webClientId?: string;
  iosClientId?: string;
  scopes?: string[];
  hostedDomain?: string;
  accountName?: string;
}

export const googleKit = {
  configure: (settings: GoogleSettings): void =>
    GoogleSignin.configure({ ...settings, iosClientId: settings.iosClientId ?? '' }),

  /** Nobody when the shopper cancels. Other failures carry the kit's `code`. */
  async signIn(): Promise<GoogleUser | undefined> {
    await GoogleSignin.hasPlayServices();
    const response = await GoogleSignin.signIn();
    return response.type === 'success' ? response.data.user : undefined;
  },

  isSignedIn: async (): Promise<boolean> => GoogleSignin.hasPreviousSignIn(),

  /** Also after a restart of the app, when the kit still has to find its user. */
  async getTokens(): Promise<{ idToken: string }> {
    if (!GoogleSignin.getCurrentUser()) await GoogleSignin.signInSilently();
    const { idToken } = await GoogleSignin.getTokens();
    return { idToken };
  },

  async signOut(): Promise<void> {
    await GoogleSignin.signOut();
  },
};
