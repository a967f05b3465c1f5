import { useSyncExternalStore } from 'react';

let bars: readonly { height: number }[] = [];
const listeners = new Set<() => void>();

const change = (next: typeof bars) => {
  bars = next;
  listeners.forEach((listener) => listener());
};

/** Makes messages float above a bar or sheet at the foot of the screen, until the returned function is called. */
export const keepBarFree = (height: number): (() => void) => {
  const bar = { height };
  change([...bars, bar]);
  return () => change(bars.filter((other) => other !== bar));
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

const greatestHeight = () => Math.max(0, ...bars.map(({ height }) => height));

export const useLowestBarHeight = (): number => useSyncExternalStore(subscribe, greatestHeight, greatestHeight);
