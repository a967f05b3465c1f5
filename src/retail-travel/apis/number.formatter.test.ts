import { formatNumber } from './number.formatter';

test.each([
  [[1234567.5], '1,234,567.50'],
  [[4.25, 1], '4.3'],
  [[999.5, 0, ''], '1,000'],
  [['1234', 2, ',', '.'], '1.234,00'],
  [[-0.001], '-0.00'],
  [[null], '0.00'],
  [[undefined], ''],
] as const)('%j gives %s', (args: readonly unknown[], expected) => {
  expect(formatNumber(...(args as Parameters<typeof formatNumber>))).toBe(expected);
});
