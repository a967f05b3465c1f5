import { SnackbarManager } from './SnackbarManager';

/** Tells that something has failed. `duration` in milliseconds, for texts that take long to read. */
export const showError = (text: string, duration?: number): void =>
  SnackbarManager.show(text, { backgroundColor: SnackbarManager.ERROR, duration });

export const showSuccess = (text: string): void =>
  SnackbarManager.show(text, { backgroundColor: SnackbarManager.SUCCESS });
