import { useIsInFront } from '@/navigation/toolkit';
import { showError } from './showOutcome';

let toldAt = -Infinity;

/**
 * Gives what to call at the end of every countdown of held tickets. Several show the same time, and end together. Those of
 * a page below another one tell nothing: the tickets may have been paid for since.
 */
export const useTellTicketsExpired = (): (() => void) => {
  const isInFront = useIsInFront();
  return () => {
    if (!isInFront) return;
    const now = performance.now();
    if (now > toldAt + 5000) showError('Ticket selection expired, please try again');
    toldAt = now;
  };
};
