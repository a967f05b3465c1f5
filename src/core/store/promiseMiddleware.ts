import { type Action, phases } from '../actionKit';
import { isPromise } from '../util/isPromise';
import { isObject } from '../util/isRecord';
import type { Middleware } from './middleware';

/**
 * Dispatches what a promise brings. An action whose payload is a promise is sent on as its phases: the start at once, the
 * end when the promise settles. A payload that fails does not make the dispatch fail, nor does one on which a reducer
 * throws: the action then ends like a request that has failed.
 */
export const promiseMiddleware: Middleware =
  ({ dispatch }) =>
  (next) =>
  (dispatched) => {
    if (isPromise(dispatched)) return Promise.resolve(dispatched).then((value) => dispatch(value));
    if (!hasPromise(dispatched)) return next(dispatched);

    dispatch(phases.start(dispatched));
    return Promise.resolve(dispatched.payload)
      .then((value) => dispatch(phases.next(dispatched, value)))
      .catch((reason) => dispatch(phases.throw(dispatched, reason)));
  };

const hasPromise = (value: unknown): value is Action & { payload: PromiseLike<unknown> } =>
  isObject(value) && isPromise(value.payload);
