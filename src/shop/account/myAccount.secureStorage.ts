import { getConfig } from '@/core/config/app.config';
import { persistence } from '@/core/config/persistenceRules';
import { createLogger } from '@/core/logger/logger';
import { sessionEntry } from '@/core/persistence/hybridStorageEngine';
import { deviceStorage } from '@/platform/deviceStorage';
import { secureStorage } from '@/platform/secureStorage';

const logger = createLogger('orbel-app-retail-travel.myAccount.secureStorage');

const options = getConfig('keychainOptions');

/** The password of the last login: the one place where it is kept, to sign in again once the token has run out. */
const PASSWORD = 'password';
const APPLE_USER_ID = 'appleUserId';

/** Without a password the stored one is deleted. Nobody needs to wait for this. */
export const storePasswordInKeychain = async (password?: string): Promise<void> => {
  try {
    await secureStorage.set(PASSWORD, password, options);
  } catch (reason) {
    logger.error('The password could not be stored or cleared.', reason);
  }
};

/** Null when it cannot be read: it may be there all the same. */
export const retrievePasswordFromKeychain = async (): Promise<string | undefined | null> => {
  try {
    return await secureStorage.get(PASSWORD, options);
  } catch (reason) {
    logger.error('The password could not be read.', reason);
    return null;
  }
};

export const storeAppleUserId = async (id?: string): Promise<void> => {
  await Promise.all([
    id ? deviceStorage.setItem(APPLE_USER_ID, id) : deviceStorage.removeItem(APPLE_USER_ID),
    secureStorage.set(APPLE_USER_ID, id, options),
  ]);
};

export const retrieveAppleUserId = async (): Promise<string | null> =>
  (await secureStorage.get(APPLE_USER_ID, options)) || deviceStorage.getItem(APPLE_USER_ID);

/**
 * Deletes what was saved of a shopper, as a full storage would go on holding it: it takes no new state. What is left is
 * saved a moment later.
 */
export const deleteSavedShopper = (): Promise<void> => deviceStorage.removeItem(sessionEntry(persistence.key));
