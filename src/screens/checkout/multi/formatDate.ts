import type { ServiceDateTime } from '@/api/types/values';
import { convertServerDateTime, getServerDateTimePartNames } from '@/core/dates';

interface Pieces {
  includeTime?: boolean;
  /** Also of a full hour. */
  includeMin?: boolean;
  includeYear?: boolean;
}

/** "Thu, Mar. 5, 2020", or with its time "Thu, Mar. 5 @ 7 p.m." */
export const formatDate = (
  text: ServiceDateTime | undefined,
  { includeTime = false, includeMin = false, includeYear = false }: Pieces = { includeMin: true, includeYear: true },
): string => {
  const names = getServerDateTimePartNames(text, { useShortDay: true, useShortMonth: true, useMeridiemFormat: true });
  const date = `${names.day}, ${names.month}. ${Number(convertServerDateTime(text).day)}`;
  const year = includeYear ? `, ${names.year}` : '';
  if (!includeTime) return date + year;
  const minutes = includeMin || Number(names.minutes) > 0 ? `:${names.minutes}` : '';
  return `${date}${year} @ ${names.hours}${minutes} ${names.meridiem}`;
};
