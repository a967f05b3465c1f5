import type { FailedAction } from '@/core/actionKit';
import type { Logger } from '@/core/logger/logger';

/** What a slice holds once an action on it has failed. A later success does not take it back. */
export interface FailureMarks {
  error?: boolean;
  meta?: unknown;
}

/** Handles the failure of an action: logs it with the slice, and marks the slice. */
export const keepFailure =
  (logger: Logger, ...message: string[]) =>
  <State extends object>(state: State, { payload }: FailedAction): State & FailureMarks => {
    logger.error(...message, state, payload);
    return { ...state, meta: payload, error: true };
  };

/** Handles the failure of an action that leaves its slice as it is. */
export const logFailure =
  (logger: Logger, message: string) =>
  <State>(state: State, action: FailedAction): State => {
    logger.error(message, state, action);
    return state;
  };
