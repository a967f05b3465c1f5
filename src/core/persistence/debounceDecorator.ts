import { delay } from '@/core/util/timing';
import type { StorageEngine } from './storageEngine';

/** One for all: every action replaces a save, and making an error costs more than the rest. */
const replaced = new Error('Debounced, newer action pending');

interface WaitingSave {
  state: object;
  due: number;
  resolve: (saved: Promise<void>) => void;
  reject: (reason: Error) => void;
}

/**
 * Of a debounced of saves only the last is written, `milliseconds` after it was asked for. The others fail. So does what a slow
 * storage has no time for: it gets one save at a time, and then the latest.
 *
 * Every action asks for a save. It moves the time at which the save is due and leaves the timer alone: replacing that
 * costs more than the rest of the way of an action.
 */
export const debounceDecorator = (engine: StorageEngine, milliseconds = 1000): StorageEngine => {
  let waiting: WaitingSave | undefined;
  let isAtWork = false;

  const saveWhenDue = async () => {
    isAtWork = true;
    while (waiting) {
      const rest = waiting.due - performance.now();
      if (rest > 0) {
        await delay(rest);
        continue;
      }
      const { state, resolve } = waiting;
      waiting = undefined;
      const saved = engine.save(state);
      resolve(saved);
      await saved.catch(() => undefined);
    }
    isAtWork = false;
  };

  return {
    load: () => engine.load(),
    save: (state) =>
      new Promise((resolve, reject) => {
        waiting?.reject(replaced);
        waiting = { state, due: performance.now() + milliseconds, resolve, reject };
        if (!isAtWork) void saveWhenDue();
      }),
  };
};
