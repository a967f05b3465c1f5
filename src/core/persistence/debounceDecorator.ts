import type { StorageEngine } from './storageEngine';

/** One for all: every action replaces a save, and making an error costs more than the rest. */
const replaced = new Error('Debounced, newer action pending');

/** Of a burst of saves only the last is written, `delay` milliseconds after it was asked for. The others fail. */
export const debounceDecorator = (engine: StorageEngine, delay = 1000): StorageEngine => {
  let replaceWaiting: (() => void) | undefined;

  return {
    load: () => engine.load(),
    save: (state) => {
      replaceWaiting?.();
      return new Promise((resolve, reject) => {
        const timer = setTimeout(() => {
          replaceWaiting = undefined;
          resolve(engine.save(state));
        }, delay);
        replaceWaiting = () => {
          clearTimeout(timer);
          reject(replaced);
        };
      });
    },
  };
};
