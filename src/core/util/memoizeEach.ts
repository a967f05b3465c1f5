import { isObject } from './isRecord';

/**
 * The same function, memoized by its argument, so that readers are given the same object until the argument changes.
 * Results for records go with their records. `keyOf` tells arguments apart that are made for the call.
 */
export const memoizeEach = <Argument, Result>(
  compute: (argument: Argument) => Result,
  keyOf: (argument: Argument) => unknown = (argument) => argument,
): ((argument: Argument) => Result) => {
  const byRecord = new WeakMap<object, { result: Result }>();
  const byValue = new Map<unknown, { result: Result }>();

  return (argument) => {
    const key = keyOf(argument);
    const held = isObject(key) ? byRecord.get(key) : byValue.get(key);
    if (held) return held.result;
    const result = compute(argument);
    if (isObject(key)) byRecord.set(key, { result });
    else byValue.set(key, { result });
    return result;
  };
};
