import { arrayCompareFn, numberCastComparator } from './compare';

test.each([
  ['numbers by their size, as texts too', numberCastComparator('10', '9'), 1],
  ['a number and a word as texts', numberCastComparator('10', 'A'), -1],
  ['a list before a longer one that begins with it', arrayCompareFn([1, 2], [1, 2, 3]), -1],
  ['lists by their first difference', arrayCompareFn([1, 3], [1, 2, 3]), 1],
  ['equal lists', arrayCompareFn([1], [1]), 0],
])('compares %s', (_, order, expected) => {
  expect(order).toBe(expected);
});
