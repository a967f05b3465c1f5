import { isObject } from './isRecord';

/** Of whatever class: phones bring more than one. */
export const isPromise = (value: unknown): value is PromiseLike<unknown> =>
  isObject(value) && typeof value.then === 'function';
