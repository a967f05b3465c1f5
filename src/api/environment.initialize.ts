import { envInfo, isProductionBuild } from '@/core/environment/envInfo';
import { createLogger } from '@/core/logger/logger';
import { baseDomain, liveHost } from '@/core/settings';
import { deviceStorage } from '@/platform/deviceStorage';
import { os } from '@/platform/os';
import { resetUrls } from './service.urls';

export interface ServerEntry {
  HOST: string;
  SERVER_NUMBER?: string;
  ENV_NAME?: string;
  ENV_TYPE: 'production' | 'development';
}

const testServer = (number: number): ServerEntry => ({
  HOST: `test${String(number).padStart(2, '0')}-${os}.${baseDomain}`,
  SERVER_NUMBER: String(number),
  ENV_NAME: 'test',
  ENV_TYPE: 'development',
});

/** The servers that the app can talk to. */
export const SERVERS = {
  TEST02: testServer(2),
  TEST03: testServer(3),
  TEST05: testServer(5),
  TEST06: testServer(6),
  TEST07: testServer(7),
  TEST08: testServer(8),
  TEST09: testServer(9),
  TEST10: testServer(10),
  TEST11: testServer(11),
  TEST12: testServer(12),
  LIVE: { HOST: liveHost, ENV_TYPE: 'production' },
} satisfies Record<string, ServerEntry>;

/** A shopper's app knows the live server alone. */
const servers = new Map<string, ServerEntry>(Object.entries(isProductionBuild ? { LIVE: SERVERS.LIVE } : SERVERS));
const storageKey = '@server';
const logger = createLogger('orbel-app-adnz-native.environment');

/** Sends every later request to a server. An unknown key throws and changes nothing. */
export const setServerEnv = (key?: string): void => {
  if (!key) return;
  const server = servers.get(key);
  if (!server) throw new Error(`There is no server "${key}".`);
  envInfo.name = server.ENV_NAME ?? '';
  envInfo.type = server.ENV_TYPE;
  envInfo.serverNumber = server.SERVER_NUMBER?.padStart(2, '0') ?? '';
  envInfo.host = server.HOST;
  resetUrls();
};

/** The key of the server that was chosen on this phone. */
export const getServer = (): Promise<string | null> => deviceStorage.getItem(storageKey);

/** Keeps the choice of a server for later starts, and applies it. */
export const saveServer = async (key: unknown, callback?: (key: string) => void): Promise<void> => {
  if (typeof key !== 'string') return;
  try {
    await deviceStorage.setItem(storageKey, key);
    callback?.(key);
    setServerEnv(key);
    logger.log(`Set server environment to ${key}`);
  } catch (error) {
    logger.error(error);
  }
};

/**
 * Applies the stored server when it is the one that the caller knows. Another one, or the caller's own when none is
 * stored, is handed to the callback and, with `save`, saved and applied. False when something failed.
 */
export const readServerFromStorage = async (
  known: string,
  callback?: (key: string) => void,
  save = false,
): Promise<boolean> => {
  try {
    const stored = await getServer();
    const chosen = stored ?? known;
    if (stored === known) {
      setServerEnv(chosen);
    } else {
      callback?.(chosen);
      if (save) await saveServer(chosen);
    }
    logger.log(`Current Server Selected: ${chosen}`);
    return true;
  } catch (error) {
    logger.error(error);
    return false;
  }
};

/** At the start of the app: the chosen server, or the live one. */
export const initialize = async (): Promise<boolean> => {
  if (isProductionBuild) {
    setServerEnv('LIVE');
    return true;
  }
  // A storage that cannot be read says so again, and is logged, at the next read.
  const stored = await getServer().catch(() => null);
  return readServerFromStorage(stored ?? 'LIVE', undefined, true);
};
