import { isRecord } from '@/core/util/isRecord';

/**
 * Sets the member at a path, with the records on the way. No value and null remove it instead, and with it every
 * record on the way that is left empty.
 */
export const setIfDefined = (
  target: Record<string, unknown>,
  [name, ...below]: readonly string[],
  value: unknown,
): void => {
  if (name === undefined) return;
  const absent = value === undefined || value === null;

  if (below.length === 0) {
    if (absent) delete target[name];
    else target[name] = value;
    return;
  }

  const held = target[name];
  const inner = isRecord(held) ? held : {};
  setIfDefined(inner, below, value);
  if (!absent) target[name] = inner;
  else if (isRecord(held) && Object.keys(held).length === 0) delete target[name];
};
