import { makeShared, useShared } from '@/platform/sharedValue';

/*
 * A write sends the whole cart, so of two at once each would undo the other. The cart's own status comes too late to tell:
 * before a write begins, it checks what can still be bought.
 */

interface Turn {
  canBeLeft: boolean;
}

const underWay = makeShared<Turn | undefined>(undefined);

const take = async <Result>(turn: Turn, task: () => Promise<Result>): Promise<Result | undefined> => {
  if (underWay.get()) return undefined;
  underWay.set(turn);
  try {
    return await task();
  } finally {
    if (underWay.get() === turn) underWay.set(undefined);
  }
};

/** Runs what writes or pays the cart. While such a task is under way, further ones are dropped. */
export const runAlone = <Result>(task: () => Promise<Result>): Promise<Result | undefined> =>
  take({ canBeLeft: false }, task);

/**
 * Runs a choice of seats like `runAlone`. It is of no use once its screen has been left: `isWanted` tells the task so.
 */
export const chooseAlone = <Result>(
  task: (isWanted: () => boolean) => Promise<Result>,
): Promise<Result | undefined> => {
  const turn = { canBeLeft: true };
  return take(turn, () => task(() => underWay.get() === turn));
};

/** Lets others begin, though the response to a choice is still awaited. What writes the cart goes on alone. */
export const leaveChoice = (): void => {
  if (underWay.get()?.canBeLeft) underWay.set(undefined);
};

/** Whether such a task is under way: meanwhile screens show that they are busy. */
export const useIsUnderWay = (): boolean => useShared(underWay) !== undefined;
