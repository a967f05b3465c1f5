import { chance } from '../../chance';
import type { Product } from '../../products';

/** The same choice for the same place in the list, so that the city never changes by itself. */
export const pick = <Choices extends readonly [unknown, ...unknown[]]>(
  choices: Choices,
  place: number,
): Choices[number] => choices[place % choices.length] ?? choices[0];

/** "show-03.jpg" */
export const picture = (kind: string, number: number): string => `${kind}-${String(number).padStart(2, '0')}.jpg`;

/** A main picture and two others out of so many. */
export const pictures = (kind: string, count: number, main: number): string[] =>
  [main, main + 3, main + 6].map((number) => picture(kind, ((number - 1) % count) + 1));

/** Most have many good reviews; some stand on both sides of the twenty from which on a rating counts, one has none. */
export const reviewsAt = (place: number): Product['reviews'] => {
  const count = pick([1204, 386, 2851, 742, 20, 1930, 218, 96, 640, 0, 57, 3312, 21, 164], place);
  const average = pick([4.6, 4.8, 4.1, 4.4, 3.9, 4.5, 4.7, 3.8, 4.2, 4.3, 3.2, 4.5, 4.0, 2.4], place);
  return count ? { count, average } : undefined;
};

/** Somewhere between the hills and the lake, and always in the same spot. */
export const addressOf = (name: string): NonNullable<Product['address']> => {
  const streets = ['Grand Avenue', 'Mint Street', 'Shore Road', 'Canyon Road', 'Lamp Street', 'Paseo del Sol'] as const;
  return {
    street: `${100 + Math.round(chance(name) * 4800)} ${pick(streets, Math.floor(chance(`${name}, street`) * 6))}`,
    postalCode: String(93501 + Math.floor(chance(`${name}, code`) * 9)),
    latitude: Number((34.96 + chance(`${name}, north`) / 10).toFixed(4)),
    longitude: Number((-117.06 + chance(`${name}, east`) / 8).toFixed(4)),
  };
};
