import { MILLIS_IN } from '@/core/util/time';
import type { StorageEngine } from './storageEngine';

interface ExpiryOptions {
  defaults?: { _exp?: string };
  expiresKey?: string;
}

/** What was saved counts for a while only; every save starts the time anew. */
export const expiryDecorator = (
  engine: StorageEngine,
  { defaults, expiresKey = 'meta.persistence.expires' }: ExpiryOptions = {},
): StorageEngine => {
  const lifetime = toMillis(defaults?._exp ?? '30d');
  // The end moves on in steps, or no two saves would ever be alike.
  const step = lifetime / 30;

  return {
    load: async () => {
      const { [expiresKey]: expires, ...saved } = await engine.load();
      return typeof expires === 'number' && expires < Date.now() ? {} : saved;
    },
    save: (state) => engine.save({ ...state, [expiresKey]: Math.ceil((Date.now() + lifetime) / step) * step }),
  };
};

/** "30d" is 30 days, "d" one day, "30" half an hour. */
const toMillis = (lifetime: string): number => {
  const [, count, unit] = /^(\d*)([ywdhms]?)$/.exec(lifetime) ?? [];
  return Number(count || 1) * MILLIS_IN[isUnit(unit) ? unit : 'm'];
};

const isUnit = (text?: string): text is keyof typeof MILLIS_IN => !!text && text in MILLIS_IN;
