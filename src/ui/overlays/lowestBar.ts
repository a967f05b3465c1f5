import { makeShared, useShared } from '@/platform/sharedValue';

const bars = makeShared<readonly { height: number }[]>([]);

/** Makes messages float above a bar or sheet at the foot of the screen, until the returned function is called. */
export const keepBarFree = (height: number): (() => void) => {
  const bar = { height };
  bars.set([...bars.get(), bar]);
  return () => bars.set(bars.get().filter((other) => other !== bar));
};

export const useLowestBarHeight = (): number => Math.max(0, ...useShared(bars).map(({ height }) => height));
