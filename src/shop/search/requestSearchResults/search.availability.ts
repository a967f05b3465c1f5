import type { ProductAvailability } from '@/api/types/products';
import type { SearchRow } from '@/api/types/productSummaries';
import type { SearchQuery } from '@/api/types/searches';
import type { Id } from '@/api/types/values';

type Records = readonly (ProductAvailability | undefined)[];
type Day = NonNullable<ProductAvailability['Availability']>[number];

/** 20270305 for the 5th of March. */
const toNumber = ({ Year, Month, Day }: Day): number => Number(Year) * 10_000 + Number(Month) * 100 + Number(Day);
const textToNumber = (day: string): number => Number(day.replaceAll('-', ''));

/**
 * The days on which products can be had, with those of a new response. For the products that it is about, it says all
 * there is to know of the days of its query: what it leaves out has sold out since.
 */
export const withNewAvailability = (
  held: Records,
  added: Records,
  rows: readonly SearchRow[],
  { startDate, endDate }: SearchQuery = {},
): Records => {
  const ids = new Set<Id>();
  for (const row of rows) ids.add(String(row['@ProductId']));
  for (const record of added) ids.add(String(record?.Product?.Id));

  const first = startDate ? textToNumber(startDate) : -Infinity;
  const last = endDate ? textToNumber(endDate) : Infinity;
  const isOutside = (day: Day) => toNumber(day) < first || toNumber(day) > last;

  const kept = held.flatMap((record) => {
    if (!record || !ids.has(String(record.Product?.Id))) return record ?? [];
    const Availability = record.Availability?.filter(isOutside) ?? [];
    return Availability.length > 0 ? { ...record, Availability } : [];
  });
  return [...kept, ...added.filter((record) => record !== undefined)];
};
