import { createLogger } from '@/core/logger/logger';
import { seal, unseal } from '@/platform/sealing';
import type { PartitionStorage } from './hybridStorageEngine';

const logger = createLogger('orbel-reactor.common.storage.sealedStorage');

/** Keeps texts so that only this app on this device can read them. One that cannot be opened counts as missing. */
export const sealedStorage = (storage: PartitionStorage): PartitionStorage => ({
  getItem: async (key) => {
    const sealed = await storage.getItem(key);
    if (!sealed) return null;
    const text = await unseal(sealed);
    if (text === undefined) logger.error('Saved state that cannot be opened is left out:', key);
    return text ?? null;
  },
  setItem: async (key, text) => storage.setItem(key, await seal(text)),
});
