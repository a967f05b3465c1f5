type Amount = number | null | undefined;

/**
 * Amounts in dollars are summed to whole cents: 50 less 35.55 less 14.45 is nothing, not a rest that would be charged.
 * A missing amount counts as 0.
 */
export const add = (...amounts: Amount[]): number =>
  toCents(amounts.reduce<number>((sum, amount) => sum + (amount ?? 0), 0));

export const subtract = (from: Amount, ...amounts: Amount[]): number => toCents((from ?? 0) - add(...amounts));

/** Adding 0 turns a negative zero into a plain one. */
const toCents = (dollars: number) => Math.round(dollars * 100) / 100 + 0;

/** "$1,234.50", "-$3.00"; a missing amount is "$0.00". In own lines, since phones write money differently. */
export const formatUsd = (amount = 0, digits = 2): string => {
  const size = Math.abs(amount).toFixed(digits);
  const sign = amount < 0 && Number(size) > 0 ? '-' : '';
  const [whole = '', fraction] = size.split('.');
  return `${sign}$${whole.replace(/\B(?=(\d{3})+$)/g, ',')}${fraction ? `.${fraction}` : ''}`;
};
