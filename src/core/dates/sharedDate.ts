import { LruCache } from '@/core/util/lruCache';
import { OrbelDate } from './OrbelDate';

const lastDates = new LruCache<OrbelDate>({ max: 30 });

/**
 * Gives equal dates as the same frozen object, so that screens that read a date again need not render again. Copy it
 * before you change it.
 */
export function sharedDate(date: OrbelDate): OrbelDate;
export function sharedDate(date: OrbelDate | undefined): OrbelDate | undefined;
export function sharedDate(date: OrbelDate | undefined) {
  if (!date) return undefined;
  const key = String(date.getTime());
  const held = lastDates.get(key);
  if (held) return held;
  const first = new OrbelDate(date);
  Object.freeze(first);
  lastDates.set(key, first);
  return first;
}
