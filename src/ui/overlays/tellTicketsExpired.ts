import { showError } from './showOutcome';

let toldAt = -Infinity;

/** For the end of every countdown of held tickets. Several show the same time, and end together. */
export const tellTicketsExpired = (): void => {
  const now = performance.now();
  if (now > toldAt + 5000) showError('Ticket selection expired, please try again');
  toldAt = now;
};
