import type { FailedAction } from '@/core/actionKit';
import type { Logger, LogMethod } from '@/core/logger/logger';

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

/** Handles an action that leaves its slice as it is, most often a failed one: only the log tells of it. */
export const logOnly =
  (log: LogMethod, text: string) =>
  <State>(state: State, { payload }: { payload?: unknown }): State => {
    log(text, state, payload);
    return state;
  };
