import { deepEqual } from './deepEqual';
import { isObject } from './isRecord';

/**
 * Whether a record already says all that a newer one says, at any depth. What only the older one holds does not matter,
 * nor do further entries at the end of its lists.
 */
export const isMatch = (older: unknown, newer: unknown): boolean => {
  if (!isObject(newer)) return deepEqual(older, newer);
  const held = older === undefined ? {} : older;
  return isObject(held) && Object.keys(newer).every((name) => isMatch(held[name], newer[name]));
};
