import { useEffect, useRef } from 'react';

/** Runs a callback after each render that brings a new one, but not after the first. */
export const useDidUpdateEffect = (callback: () => unknown): void => {
  const isShown = useRef(false);

  useEffect(() => {
    if (isShown.current) callback();
    isShown.current = true;
  }, [callback]);
};

export const delay = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => {
    setTimeout(resolve, milliseconds);
  });

/** The same by another name. Our code calls `delay`. @public */
export const sleep = (milliseconds = 0): Promise<void> => delay(milliseconds);

/**
 * The promise's outcome or, when it takes longer than the given time, that of the fallback. The fallback runs in any case
 * when the time is up.
 */
export const timeout = <Value, Fallback = void>(
  promise: PromiseLike<Value>,
  milliseconds: number,
  fallback?: () => Fallback | PromiseLike<Fallback>,
): Promise<Value | Fallback | undefined> => Promise.race([promise, delay(milliseconds).then(() => fallback?.())]);
