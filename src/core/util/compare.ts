import { isObject } from './isRecord';

/*
 * Comparators, by which lists are sorted. Each gives -1, 0 or 1.
 */

export type Compare = (a: unknown, b: unknown) => number;

export interface SortField {
  /** The member to compare; without one, the compared values themselves. */
  id?: string;
  descending?: boolean;
  transformer?: (record: unknown, id?: string) => unknown;
  /** Kept here once it has been built. */
  compareFn?: Compare;
}

/** Compares one member of two records. */
export const compareFnFactory = ({ id, descending, transformer = sortValueOf }: SortField): Compare => {
  const direction = descending ? -1 : 1;
  return (x, y) => compareValues(transformer(x, id), transformer(y, id), direction);
};

/** By the first field that tells two records apart. */
export const compareByFieldsFnFactory =
  (fields: SortField[]): Compare =>
  (x, y) => {
    for (const field of fields) {
      field.compareFn ??= compareFnFactory(field);
      const order = field.compareFn(x, y);
      if (order !== 0) return order;
    }
    return 0;
  };

/** What is missing or an empty list goes last, in either direction. */
export const compareValues = (a: unknown, b: unknown, direction: number): number => {
  if (isMissing(a) || isMissing(b)) return Number(isMissing(a)) - Number(isMissing(b));
  if (!Array.isArray(a) || !Array.isArray(b)) return direction * standardCompareFn(a, b);
  if (a.length === 0 || b.length === 0) return Number(a.length === 0) - Number(b.length === 0);
  return direction * arrayCompareFn(a, b);
};

const isMissing = (value: unknown): boolean => value === undefined || value === null;

/** Numbers by their size, texts by their letters; what is neither less nor greater counts as equal. */
export const standardCompareFn: Compare = (a, b) => {
  if (a === undefined || a === null || b === undefined || b === null) return 0;
  if (a < b) return -1;
  return a > b ? 1 : 0;
};

/** "9" before "10": by number where both are one, else as they stand. */
export const numberCastComparator: Compare = (a, b) => {
  const [first, second] = [Number(a), Number(b)];
  return Number.isNaN(first) || Number.isNaN(second) ? standardCompareFn(a, b) : standardCompareFn(first, second);
};

/** By the first difference. A list goes before one that it is the beginning of. */
export const arrayCompareFn = (a: readonly unknown[], b: readonly unknown[]): number => {
  const end = Math.min(a.length, b.length);
  let i = 0;
  while (i < end && a[i] === b[i]) i++;
  if (i === a.length && i === b.length) return 0;
  return standardCompareFn(a[i], b[i]) || (a.length < b.length ? -1 : 1);
};

// What is compared

/** The member of a record as it is compared: texts without what readers pass over. */
export const sortValueOf = (record: unknown, id?: string): unknown => {
  const value = id === undefined ? record : isObject(record) ? record[id] : undefined;
  return typeof value === 'string' ? scrubbed(value) : value;
};

/** Texts are ordered as a reader would: without accents, capitals or a leading "The". */
export const scrubStringForSort = (text: string): string =>
  text.replace(/[èê]/gi, 'e').replace(/à/gi, 'a').replace(/^the /i, '').toLowerCase();

/** Every sort compares the names. Enough room for those of a few responses. */
const MOST_SCRUBBED = 5000;
const scrubbedTexts = new Map<string, string>();

const scrubbed = (text: string): string => {
  const known = scrubbedTexts.get(text);
  if (known !== undefined) return known;
  if (scrubbedTexts.size >= MOST_SCRUBBED) scrubbedTexts.clear();
  const result = scrubStringForSort(text);
  scrubbedTexts.set(text, result);
  return result;
};
