import { formatNumber } from './number.formatter';

test.each<[Parameters<typeof formatNumber>, string]>([
  [[1234567.5], '1,234,567.50'],
  [[4.25, 1], '4.3'],
  [[999.5, 0, ''], '1,000'],
  [['1234', 2, ',', '.'], '1.234,00'],
  [[-0.001], '-0.00'],
  [[null], '0.00'],
  [[undefined], ''],
])('%j gives %s', (args, expected) => {
  expect(formatNumber(...args)).toBe(expected);
});
