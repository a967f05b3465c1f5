import type { Action, StoreApi } from '../actionKit';
import type { Middleware } from './middleware';

const unknownAction = (): Action => ({ type: 'UNKNOWN', payload: new Error('Undefined action') });

/**
 * Calls function actions with the store API and hands on what they return. A function that comes back is dispatched in
 * turn, so that it gets the same API and its result counts too. Nothing at all becomes the action "UNKNOWN".
 */
export const injectMiddleware =
  (extras: Omit<StoreApi, 'dispatch' | 'getState'>): Middleware =>
  ({ dispatch, getState }) => {
    const api = { ...extras, dispatch, getState };

    return (next) => (dispatched) => {
      const result: unknown = typeof dispatched === 'function' ? dispatched(api) : dispatched;
      return typeof result === 'function' ? dispatch(result) : next(result ?? unknownAction());
    };
  };
