import { LruCache } from './lruCache';

/**
 * The same request, sent at most once in `ms` milliseconds for each key: whoever wants it again before that shares the
 * response. One that has failed can be repeated at once.
 */
export const memoizedThrottle = <Args extends unknown[], Response>(
  request: (...args: Args) => Promise<Response>,
  ms: number,
  keyOf: (...args: Args) => string,
): ((...args: Args) => Promise<Response>) => {
  const recent = new LruCache<Promise<Response>>({ max: 10, maxAge: ms });

  return (...args) => {
    const key = keyOf(...args);
    const held = recent.get(key);
    if (held) return held;
    const response = request(...args);
    recent.set(key, response);
    response.catch(() => recent.del(key));
    return response;
  };
};
