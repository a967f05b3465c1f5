import { SnackbarManager } from './SnackbarManager';

/** For the end of every countdown of held tickets. */
export const tellTicketsExpired = (): void =>
  SnackbarManager.show('Ticket selection expired, please try again', { backgroundColor: SnackbarManager.ERROR });
