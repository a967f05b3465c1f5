import { afterInteractions } from '@/platform/interactions';

/** Runs a task once the delay has passed and no animation is under way. The returned function cancels it. */
export const runAfterInteractions = (task: () => void, delayMs = 25): (() => void) => {
  let cancel = () => clearTimeout(timer);
  const timer = setTimeout(() => {
    cancel = afterInteractions(task);
  }, delayMs);
  return () => cancel();
};
