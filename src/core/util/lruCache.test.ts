import { LruCache } from './lruCache';

test('the entry that was not used for longest makes room', () => {
  const cache = new LruCache<number>({ max: 2 });
  cache.set('a', 1);
  cache.set('b', 2);
  cache.get('a');
  cache.set('c', 3);
  expect(['a', 'b', 'c'].map((key) => cache.get(key))).toEqual([1, undefined, 3]);
});

test('an entry is gone after its time, however often it was used', () => {
  jest.useFakeTimers();
  const cache = new LruCache<number>({ max: 2, maxAge: 1000 });
  cache.set('a', 1);
  jest.advanceTimersByTime(1000);
  expect(cache.get('a')).toBe(1);
  jest.advanceTimersByTime(1);
  expect(cache.get('a')).toBeUndefined();
  jest.useRealTimers();
});
