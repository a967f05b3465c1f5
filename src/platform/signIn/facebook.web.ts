import { standIn } from '../standIn';
import type { FacebookToken } from './facebook';

let current: FacebookToken | undefined;

export const facebookKit = {
  async logIn(_permissions: string[]): Promise<{ isCancelled: boolean }> {
    const isCancelled = await standIn('Facebook', [
      { text: 'Sign in', value: false },
      { text: 'Cancel', value: true },
      { text: 'Fail', error: new Error('Facebook login failed') },
    ]);
    if (!isCancelled) current = { accessToken: 'sandbox-facebook', applicationID: 'sandbox-app' };
    return { isCancelled };
  },

  currentToken: async (): Promise<FacebookToken | undefined> => current,

  async refreshToken(): Promise<void> {},

  graph: async (
    path: string,
    _accessToken: string,
    _parameters?: Readonly<Record<string, string>>,
    _httpMethod?: 'GET' | 'DELETE',
  ): Promise<Record<string, unknown>> =>
    path.includes('permissions')
      ? { success: true }
      : {
          id: 'f-1',
          email: 'facebook.shopper@example.com',
          name: 'Fay Shopper',
          first_name: 'Fay',
          last_name: 'Shopper',
        },

  async logOut(): Promise<void> {
    current = undefined;
  },
};
