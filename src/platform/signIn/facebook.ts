import { buildConfig } from '../buildConfig';
import { os } from '../os';

export interface FacebookToken {
  accessToken: string;
  applicationID: string;
}

type Kit = typeof import('react-native-fbsdk-next');

/** The kit ends the app when it is touched without an app id, so it is loaded only when there is one. */
const loadKit = (): Kit | undefined =>
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  buildConfig.FACEBOOK_APP_ID ? require('react-native-fbsdk-next') : undefined;

const needKit = (): Kit => {
  const kit = loadKit();
  if (!kit) throw new Error('This build has no Facebook app id.');
  return kit;
};

export const facebookKit = {
  async logIn(permissions: string[]): Promise<{ isCancelled: boolean }> {
    const { LoginManager } = needKit();
    LoginManager.setLoginBehavior(os === 'ios' ? 'browser' : 'native_with_fallback');
    const { isCancelled } = await LoginManager.logInWithPermissions(permissions);
    return { isCancelled };
  },

  currentToken: async (): Promise<FacebookToken | undefined> =>
    (await loadKit()?.AccessToken.getCurrentAccessToken()) ?? undefined,

  async refreshToken(): Promise<void> {
    await loadKit()?.AccessToken.refreshCurrentAccessTokenAsync();
  },

  /** Asks for data of the signed-in person, or takes back what the app was allowed. */
  async graph(
    path: string,
    accessToken: string,
    parameters: Readonly<Record<string, string>> = {},
    httpMethod: 'GET' | 'DELETE' = 'GET',
  ): Promise<Record<string, unknown>> {
    const { GraphRequest, GraphRequestManager } = needKit();
    const inKitForm = Object.fromEntries(Object.entries(parameters).map(([name, string]) => [name, { string }]));
    return new Promise((done, fail) => {
      const config = { accessToken, httpMethod, parameters: inKitForm };
      const request = new GraphRequest(path, config, (error, result) => (error ? fail(error) : done(result ?? {})));
      new GraphRequestManager().addRequest(request).start();
    });
  },

  async logOut(): Promise<void> {
    loadKit()?.LoginManager.logOut();
  },
};
