import { deepEqual } from './deepEqual';

test.each([
  ['records in another order', { a: 1, b: [{ c: null }] }, { b: [{ c: null }], a: 1 }, true],
  ['values that are no numbers', [NaN], [NaN], true],
  ['a list and a record of its entries', ['x'], { 0: 'x' }, false],
  ['lists of another length', [1], [1, 2], false],
  ['a field without a value and none', { a: undefined }, { b: undefined }, false],
  ['dates of another instant', new Date(0), new Date(1), false],
  ['a record and nothing', {}, null, false],
])('deepEqual of %s', (_, a, b, expected) => {
  expect(deepEqual(a, b)).toBe(expected);
});
