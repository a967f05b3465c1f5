import { isRecord } from './isRecord';

/**
 * Lays one record over another at every depth and changes neither. Where both hold a member that is not a record in
 * each, the upper one's counts; so lists are replaced whole, and an emptied one stays empty.
 */
export function mergeDeep<Under extends object, Over extends object>(under: Under, over: Over): Under & Over;
export function mergeDeep(under: Record<string, unknown>, over: Record<string, unknown>) {
  const merged = { ...under };
  for (const [name, value] of Object.entries(over)) {
    const held = merged[name];
    merged[name] = isRecord(held) && isRecord(value) ? mergeDeep(held, value) : value;
  }
  return merged;
}
