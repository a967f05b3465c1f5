import { restaurantAreas, venues } from '@/core/config/marketData';

export const filterTypeNameMap = {
  SHOWCATEGORIES: 'Category',
  SHOWPRICES: 'Price',
  GUESTRATING: 'Guest Rating',
  SALES: 'Sales & Deals',
  MISCELLANEOUS: 'Miscellaneous',
} as const;

// Filters written as one number: each has a prime, and a choice of several is the product of theirs.

interface CodedFilter {
  type: string;
  id?: string;
}

/** By prime, except for the ids of the show categories. */
export const valueToFilterMap: Readonly<Record<number, CodedFilter>> = {
  2: { type: 'SALES', id: 'special-offers' },
  3: { type: 'SHOWPRICES', id: '0to55' },
  5: { type: 'SHOWPRICES', id: '55to100' },
  7: { type: 'SHOWPRICES', id: '100to200' },
  11: { type: 'SHOWPRICES', id: '200andup' },
  13: { type: 'GUESTRATING', id: '1star' },
  17: { type: 'GUESTRATING', id: '2stars' },
  19: { type: 'GUESTRATING', id: '3stars' },
  23: { type: 'GUESTRATING', id: '4stars' },
  29: { type: 'GUESTRATING', id: '5stars' },
  ...Object.fromEntries(
    [254, 255, 256, 257, 259, 260, 263, 265, 1022, 1023, 1025, 1306].map((id) => [id, { type: 'SHOWCATEGORIES' }]),
  ),
};

const firstPrimes = (count: number): number[] => {
  const primes: number[] = [];
  for (let n = 2; primes.length < count; n++) if (primes.every((prime) => n % prime !== 0)) primes.push(n);
  return primes;
};

const restaurantFilters: readonly CodedFilter[] = [
  ...restaurantAreas.map(({ label }) => ({ type: 'LOCATION', id: label })),
  ...['0to15', '15to25', '25to35', '35andup'].map((id) => ({ type: 'RESTAURANTPRICES', id })),
  ...venues.map((id) => ({ type: 'HOTEL', id })),
];

const restaurantPrimes = firstPrimes(restaurantFilters.length);

export const restaurantValueToFilterMap: Readonly<Record<number, CodedFilter>> = Object.fromEntries(
  restaurantFilters.map((filter, i) => [String(restaurantPrimes[i]), filter]),
);

/** The primes of a choice of filters: [2, 3, 23] for 138, [0] for no choice. */
export const filterCodeCrack = (code: number | string): number[] => {
  let rest = typeof code === 'number' ? code : parseInt(code, 10);
  if (rest === 0 || rest === 1) return [0];
  const primes: number[] = [];
  for (let divisor = 2; divisor * divisor <= rest; divisor++) {
    if (rest % divisor !== 0) continue;
    primes.push(divisor);
    rest /= divisor;
  }
  return rest > 1 ? [...primes, rest] : primes;
};
