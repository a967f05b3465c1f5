import { os } from '../os';
import { sandboxToken, standIn } from '../standIn';
import type { AppleAccount } from './apple';

const email = 'apple.shopper@example.com';

const account: AppleAccount = {
  user: 'a-1',
  email,
  fullName: { givenName: 'Abel', familyName: 'Shopper' },
  identityToken: sandboxToken({ sub: 'a-1', email }),
  authorizationCode: 'sandbox-code',
};

export const appleKit = {
  isSupported: async (): Promise<boolean> => os === 'ios',

  signIn: (_user?: string): Promise<AppleAccount | undefined> =>
    standIn<AppleAccount | undefined>('Apple', [
      { text: 'Sign in', value: account },
      { text: 'Cancel', value: undefined },
      { text: 'Fail', error: new Error('Apple sign-in failed') },
    ]),

  credentialState: async (_user: string): Promise<string> => 'AUTHORIZED',

  onRevoked:
    (_listener: () => void): (() => void) =>
    () =>
      undefined,
};
