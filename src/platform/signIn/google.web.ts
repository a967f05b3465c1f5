import { sandboxToken, standIn } from '../standIn';
import type { GoogleUser } from './google';

const user: GoogleUser = { id: 'g-1', email: 'google.shopper@example.com', givenName: 'Gail', familyName: 'Shopper' };

let current: GoogleUser | undefined;

export const googleKit = {
  async signIn(): Promise<GoogleUser | undefined> {
    current = await standIn<GoogleUser | undefined>('Google', [
      { text: 'Sign in', value: user },
      { text: 'Cancel', value: undefined },
      { text: 'Fail', error: new Error('Google sign-in failed') },
    ]);
    return current;
  },

  isSignedIn: async (): Promise<boolean> => current !== undefined,

  async getTokens(): Promise<{ idToken: string }> {
    if (!current) throw new Error('Not signed in to Google');
    return { idToken: sandboxToken({ sub: current.id, email: current.email }) };
  },

  async signOut(): Promise<void> {
    current = undefined;
  },
};
