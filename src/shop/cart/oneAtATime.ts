import { useSyncExternalStore } from 'react';

/*
 * A write sends the whole cart, so of two at once each would undo the other. The cart's own status comes too late to tell:
 * before a write begins, it checks what can still be bought.
 */

let isUnderWay = false;
const listeners = new Set<() => void>();

const set = (value: boolean) => {
  isUnderWay = value;
  listeners.forEach((listener) => listener());
};

/** Runs what writes or pays the cart. While such a task is under way, further ones are dropped. */
export const runAlone = async <Result>(task: () => Promise<Result>): Promise<Result | undefined> => {
  if (isUnderWay) return undefined;
  set(true);
  try {
    return await task();
  } finally {
    set(false);
  }
};

/** Whether such a task is under way: meanwhile screens show that they are busy. */
export const useIsUnderWay = (): boolean => useSyncExternalStore(subscribe, () => isUnderWay);

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};
