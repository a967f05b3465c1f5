import { type BuildConfig, buildConfig } from '@/platform/buildConfig';
import { pageLocation } from './pageLocation';

/** The values fixed when the app was built: a copy of all, or one of them. */
export function getNativeEnvInfo(): BuildConfig;
export function getNativeEnvInfo(key: keyof BuildConfig): string | undefined;
export function getNativeEnvInfo(key?: keyof BuildConfig) {
  return key ? buildConfig[key] : { ...buildConfig };
}

/** The app that shoppers get: without the developers' tools, whatever server it talks to. */
export const isProductionBuild = getNativeEnvInfo('ENV') === 'production';

export interface EnvInfo {
  /** "test" for the test servers, empty for the live one. */
  name?: string;
  /** "production" for the live server, "development" for the test servers. */
  type?: string;
  /** Two digits for the test servers, empty for the live one. */
  serverNumber?: string;
  /** Host of the seller's services. */
  host?: string;
  readonly hostname: string;
  readonly pathname: string;
  /** Without a colon. */
  readonly protocol: string;
}

const { ENV_NAME, ENV_TYPE, SERVER_NUMBER, HOST } = getNativeEnvInfo();

/**
 * The server that the app talks to: one record for the whole run. Choosing a server changes its first four fields in
 * place, so read them when a request is made and never keep them.
 */
export const envInfo: EnvInfo = {
  name: ENV_NAME,
  type: ENV_TYPE,
  serverNumber: SERVER_NUMBER,
  host: HOST,
  hostname: pageLocation.hostname,
  pathname: '/',
  protocol: 'https',
};
