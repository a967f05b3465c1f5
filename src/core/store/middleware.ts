/**
 * A stage that every dispatch passes. `dispatch` starts at the first stage again; `next` hands on to the following one,
 * and from the last to the reducers.
 */
export type Middleware = (api: {
  dispatch: (dispatched: unknown) => unknown;
  getState: () => unknown;
}) => (next: (dispatched: unknown) => unknown) => (dispatched: unknown) => unknown;
