import { PRODUCT_TYPE } from '@/core/constants/productTypes';
import { orbelDateFromServerString } from '@/core/dates';
import type { OrderItem } from '@/retail-travel/apis/types';

/** Texts are ordered as a reader would: without accents, capitals or a leading "The". */
export const scrubStringForSort = (text: string): string =>
  text.replace(/[èê]/gi, 'e').replace(/à/gi, 'a').replace(/^the /i, '').toLowerCase();

/**
 * The order in which the cart's items are shown and numbered: by start, and after them insurances and merchandise by
 * name. Forms name a traveler by the item's place in it.
 */
export const cartItemsSortFn = (a: OrderItem, b: OrderItem): number => {
  if (isClosing(a) !== isClosing(b)) return isClosing(a) ? 1 : -1;
  if (isClosing(a)) return compare(nameOf(a), nameOf(b));
  return compare(startOf(a), startOf(b));
};

export const sortCartItemsForDisplay = (items: readonly OrderItem[]): OrderItem[] => {
  if (!Array.isArray(items)) throw new Error('cartItems is not an array');
  return [...items].sort(cartItemsSortFn);
};

const closingTypes: readonly unknown[] = [PRODUCT_TYPE.TRIP_INSURANCE, PRODUCT_TYPE.MERCHANDISE];
const isClosing = (item: OrderItem) => closingTypes.includes(item['@ProductTypeCode']);

const nameOf = ({ '@ProductName': name }: OrderItem) => (name === undefined ? undefined : scrubStringForSort(name));
const startOf = ({ StartDate }: OrderItem) => (StartDate ? orbelDateFromServerString(StartDate).getTime() : undefined);

/** What is missing goes last. */
const compare = <Value extends number | string>(a: Value | undefined, b: Value | undefined): number => {
  if (a === undefined || b === undefined) return Number(a === undefined) - Number(b === undefined);
  return Number(a > b) - Number(a < b);
};
