/**
 * The same function, memoized by its argument. Selectors that give a function use it, so that what
 * is rendered from a result stays the same object. `keyOf` tells arguments apart that are records made for the call.
 */
export const memoizeEach = <Argument, Result>(
  responseTo: (argument: Argument) => Result,
  keyOf: (argument: Argument) => unknown = (argument) => argument,
): ((argument: Argument) => Result) => {
  const results = new Map<unknown, { result: Result }>();

  return (argument) => {
    const key = keyOf(argument);
    const held = results.get(key) ?? { result: responseTo(argument) };
    results.set(key, held);
    return held.result;
  };
};
