import { useSyncExternalStore } from 'react';

/** A value outside React and the store that components can read by `useShared`. */
interface SharedValue<Value> {
  get(): Value;
  set(next: Value): void;
  subscribe(listener: () => void): () => void;
}

export const makeShared = <Value>(initial: Value): SharedValue<Value> => {
  let value = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set: (next) => {
      value = next;
      listeners.forEach((listener) => listener());
    },
    subscribe: (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
};

export const useShared = <Value>({ subscribe, get }: SharedValue<Value>): Value => useSyncExternalStore(subscribe, get);
