/**
 * 1234.5 as "1,234.50", for counts and ratings; money is `formatUsd`. A text counts as its number; without a value, or
 * with a text that is no number, gives "".
 */
export const formatNumber = (
  value?: number | string | null,
  decimals?: number,
  decimalSeparator?: string,
  thousandsSeparator = ',',
): string => {
  if (value === undefined || Number.isNaN(Number(value))) return '';
  const digits = typeof decimals === 'number' && !Number.isNaN(decimals) ? Math.abs(decimals) : 2;
  const [whole = '', fraction] = Math.abs(Number(value)).toFixed(digits).split('.');
  const sign = Number(value) < 0 ? '-' : '';
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, () => thousandsSeparator);
  return sign + grouped + (fraction ? (decimalSeparator || '.') + fraction : '');
};
