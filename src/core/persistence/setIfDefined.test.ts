import { setIfDefined } from './setIfDefined';

test.each([
  ['a value makes the records on its way', {}, 0, { a: { b: { c: 0 } } }],
  ['null takes the emptied records along', { a: { b: { c: 1 } }, d: 1 }, null, { d: 1 }],
  ['records that still hold something stay', { a: { b: { c: 1 }, e: 2 } }, undefined, { a: { e: 2 } }],
  ['nothing is made for a missing value', { d: 1 }, undefined, { d: 1 }],
])('setIfDefined: %s', (_, target, value, expected) => {
  setIfDefined(target, ['a', 'b', 'c'], value);
  expect(target).toEqual(expected);
});
