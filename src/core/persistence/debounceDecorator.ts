import { delayOrAppState, isAppLeft } from '@/platform/appState';
import type { StorageEngine } from './storageEngine';

/** One for all: every action replaces a save, and making an error costs more than the rest. */
const replaced = new Error('Debounced, newer action pending');

/** Actions that keep coming put a save off, but not for longer than this. */
const LONGEST = 5000;

interface WaitingSave {
  state: object;
  /** When the first change was made that is not written yet. */
  since: number;
  due: number;
  resolve: () => void;
  reject: (reason: Error) => void;
}

/**
 * Of saves in quick succession only the last is written, `milliseconds` after its request, or at once when the app leaves the
 * front or somebody calls `saveNow`. The others fail. A storage gets one save at a time, and then the latest; one that fails
 * to write is tried again later, so a save is pending until it has succeeded.
 *
 * Every action requests a save. It moves the time at which the save is due and leaves the timer alone: replacing that
 * costs more than the rest of the way of an action.
 */
export const debounceDecorator = (engine: StorageEngine, milliseconds = 1000): StorageEngine => {
  let waiting: WaitingSave | undefined;
  let isAtWork = false;
  /** Those who wait for the storage, and what ends the delay for them. */
  let hurried: (() => void)[] = [];
  let endDelay = () => {};

  const saveWhenDue = async () => {
    isAtWork = true;
    while (waiting) {
      const rest = waiting.due - performance.now();
      if (rest > 0 && !isAppLeft() && hurried.length === 0) {
        await Promise.race([delayOrAppState(rest), new Promise<void>((resolve) => (endDelay = resolve))]);
        continue;
      }
      const save = waiting;
      waiting = undefined;
      try {
        await engine.save(save.state);
        save.resolve();
      } catch {
        if (waiting) save.reject(replaced);
        else waiting = save;
        await delayOrAppState(LONGEST);
      }
    }
    isAtWork = false;
    for (const tell of hurried) tell();
    hurried = [];
  };

  return {
    load: () => engine.load(),
    save: (state) =>
      new Promise((resolve, reject) => {
        waiting?.reject(replaced);
        const now = performance.now();
        const since = waiting?.since ?? now;
        waiting = { state, since, due: Math.min(now + milliseconds, since + LONGEST), resolve, reject };
        if (!isAtWork) void saveWhenDue();
      }),
    saveNow: async () => {
      if (!isAtWork) return;
      await new Promise<void>((resolve) => {
        hurried.push(resolve);
        endDelay();
      });
    },
  };
};
