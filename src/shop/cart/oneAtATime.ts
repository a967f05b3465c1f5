import { makeShared, useShared } from '@/platform/sharedValue';

/*
 * A write sends the whole cart, so of two at once each would undo the other. The cart's own status comes too late to tell:
 * before a write begins, it checks what can still be bought.
 */

const isUnderWay = makeShared(false);

/** Runs what writes or pays the cart. While such a task is under way, further ones are dropped. */
export const runAlone = async <Result>(task: () => Promise<Result>): Promise<Result | undefined> => {
  if (isUnderWay.get()) return undefined;
  isUnderWay.set(true);
  try {
    return await task();
  } finally {
    isUnderWay.set(false);
  }
};

/** Whether such a task is under way: meanwhile screens show that they are busy. */
export const useIsUnderWay = (): boolean => useShared(isUnderWay);
