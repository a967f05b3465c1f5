import type { OrderItem } from '@/api/types/orderItems';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { orbelDateFromServerString } from '@/core/dates';
import { compareFnFactory } from '@/core/util/compare';

/**
 * The order in which the cart's items are shown and numbered: by start, and after them insurances and merchandise by
 * name. Forms name a traveler by the item's place in it.
 */
export const sortCartItemsForDisplay = (items: readonly OrderItem[]): OrderItem[] => {
  if (!Array.isArray(items)) throw new Error('cartItems is not an array');
  return [...items].sort(cartItemsSortFn);
};

export const cartItemsSortFn = (a: OrderItem, b: OrderItem): number => {
  if (isClosing(a) !== isClosing(b)) return isClosing(a) ? 1 : -1;
  return isClosing(a) ? byName(a, b) : byTime(startOf(a), startOf(b));
};

const closingTypes: readonly unknown[] = [PRODUCT_TYPE.TRIP_INSURANCE, PRODUCT_TYPE.MERCHANDISE];
const isClosing = (item: OrderItem) => closingTypes.includes(item['@ProductTypeCode']);

const byName = compareFnFactory({ id: '@ProductName' });
const byTime = compareFnFactory({});
const startOf = ({ StartDate }: OrderItem) => (StartDate ? orbelDateFromServerString(StartDate).getTime() : undefined);
