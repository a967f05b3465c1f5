import type { LogMethod } from '@/core/logger/logger';

/** A handler for what changes nothing in a state, such as the failure of a request. */
export const logOnly =
  (log: LogMethod, text: string) =>
  <State>(state: State, { payload }: { payload?: unknown }): State => {
    log(text, state, payload);
    return state;
  };
