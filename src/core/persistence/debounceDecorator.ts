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
 * Of a burst of saves only the last is written, `delay` milliseconds after it was asked for. The others fail.
 *
 * Every action asks for a save. It moves the time at which the save is due and leaves the timer alone: replacing that
 * costs more than the rest of the way of an action.
 */
export const debounceDecorator = (engine: StorageEngine, delay = 1000): StorageEngine => {
  let waiting: WaitingSave | undefined;

  const saveWhenDue = () => {
    if (!waiting) return;
    const { state, due, resolve } = waiting;
    const rest = due - performance.now();
    if (rest > 0) {
      setTimeout(saveWhenDue, rest);
      return;
    }
    waiting = undefined;
    resolve(engine.save(state));
  };

  return {
    load: () => engine.load(),
    save: (state) =>
      new Promise((resolve, reject) => {
        if (waiting) waiting.reject(replaced);
        else setTimeout(saveWhenDue, delay);
        waiting = { state, due: performance.now() + delay, resolve, reject };
      }),
  };
};
