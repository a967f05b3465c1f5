import { getNativeEnvInfo } from '@/core/environment/envInfo';
import { analyticsAppIds } from '@/core/settings';
import { uppercaseFirst } from '@/core/util/text';
import { device } from '@/platform/device';
import { os } from '@/platform/os';
import { updates } from '@/platform/updates';

/*
 * How the app names itself to analytics and to the experiment service.
 */

const { ENV, APP_VERSION = '' } = getNativeEnvInfo();

export const properPlatformName = os === 'ios' ? 'iOS' : uppercaseFirst(os);

export const getAppId = (): string =>
  ENV === 'development' || ENV === 'staging' ? analyticsAppIds[ENV] : analyticsAppIds.production;

export const getAppName = (): string => (ENV === 'production' ? 'Ardenza' : `Ardenza | ${uppercaseFirst(ENV)}`);

/** The app's version, with the kind of build and the update's label when it runs an update. */
export const getUpdateVersion = async (): Promise<string> => {
  const update = await updates.getMetadata().catch(() => undefined);
  return update ? [APP_VERSION, uppercaseFirst(ENV), update.label].join(' - ') : APP_VERSION;
};

/** Made up, but reports are sorted by it: it stays the same from version to version. */
export const getUserAgent = (): string => {
  const { osVersion, systemName, model } = device;
  return os === 'android'
    ? `${getAppName()}/4.0.0 Dalvik/2.1.0 (Linux; U; Android ${osVersion}; Android SDK built for x86 Build/${model})`
    : `${getAppName()}/4.0.0.5 CFNetwork/4.0.0 Darwin/16.3.0 (iPhone ${systemName}/${osVersion})`;
};
