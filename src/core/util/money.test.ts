import { add, formatUsd, subtract } from './money';

test.each([
  ['leaves nothing of an amount that is paid in parts', subtract(50, 35.55, 14.45), 0],
  ['sums to whole cents', add(1.1, 2.2), 3.3],
  ['counts a missing amount as nothing', add(undefined, 1.5, null), 1.5],
  ['takes a missing amount as the start', subtract(undefined, 2.5), -2.5],
])('money: %s', (_, result, expected) => {
  expect(result).toBe(expected);
});

test.each([
  [1234.5, '$1,234.50'],
  [-3, '-$3.00'],
  [-0.001, '$0.00'],
])('%d dollars', (amount, text) => {
  expect(formatUsd(amount)).toBe(text);
});
