import type { Id } from '@/api/types/values';
import { addDays, orbelDateFromServerString, type OrbelDate } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import { memoizeEach } from '@/core/util/memoizeEach';
import { encodeProductName } from './search.text';
import { getCurrentKey, getPickedDate } from './searchState.selectors';

/*
 * The way from the results to the page of a product, with the dates for which it was found.
 */

interface LinkDates {
  startDate?: OrbelDate;
  endDate?: OrbelDate;
}

/** Empty before anything has been found. */
export const getSearchDates = createSelector([getCurrentKey], (key): LinkDates => {
  const read = (text?: string) => (text ? orbelDateFromServerString(text) : undefined);
  return { startDate: read(key?.startDate), endDate: read(key?.endDate) };
});

const DAYS_FROM_PICKED = 30;

const _getProductLinkDates = ({ startDate, endDate, selectedDate }: LinkDates & { selectedDate?: OrbelDate }) =>
  selectedDate ? { startDate: selectedDate, endDate: addDays(selectedDate, DAYS_FROM_PICKED) } : { startDate, endDate };

interface ProductLink {
  productId: Id;
  productName?: string;
  routeName: string;
  modifyDatesFn?: typeof _getProductLinkDates;
}

/** The first `modifyDatesFn` for a product, its name and a route counts. */
export const getRouteForProductIdFactory = createSelector([getSearchDates, getPickedDate], (dates, selectedDate) =>
  memoizeEach(
    ({ productId, productName, routeName, modifyDatesFn = _getProductLinkDates }: ProductLink) => {
      const { startDate, endDate } = modifyDatesFn({ ...dates, selectedDate });
      return {
        name: routeName,
        params: {
          productID: productId,
          productName: encodeProductName(productName),
          ...(startDate && { startDate: startDate.toUrl() }),
          ...(endDate && { endDate: endDate.toUrl() }),
        },
      };
    },
    ({ productId, productName, routeName }) => `${productId}:${productName}:${routeName}`,
  ),
);
