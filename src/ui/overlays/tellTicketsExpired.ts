import { showError } from './showOutcome';

/** For the end of every countdown of held tickets. */
export const tellTicketsExpired = (): void => showError('Ticket selection expired, please try again');
