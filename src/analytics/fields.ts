/* What hits and events are made of. */

export type Fields = Readonly<Record<string, unknown>>;

export const textIfGiven = (value: unknown): string | undefined =>
  value === undefined || value === null ? undefined : String(value);

export const concatArray = (list: readonly unknown[]): string => list.join('|-|');

/** A text counts as its number. What is none has no place in a report. */
export const numberOf = (value: unknown): number | undefined => {
  const isGiven = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  return isGiven && Number.isFinite(Number(value)) ? Number(value) : undefined;
};

/** 91 as "91.00" */
export const withCents = (amount: unknown): string | undefined => numberOf(amount)?.toFixed(2);
