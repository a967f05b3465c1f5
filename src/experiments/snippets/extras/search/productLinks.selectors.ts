import type { Id } from '@/api/types/values';
import { addDays, type OrbelDate } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import { memoizeEach } from '@/core/util/memoizeEach';
import { encodeProductName } from '@/shop/search/requestSearchResults/search.text';
import {
  getPickedDate,
  getSearchDates,
  type SearchDates,
} from '@/shop/search/requestSearchResults/searchState.selectors';

const DAYS_FROM_PICKED = 30;

const _getProductLinkDates = ({ startDate, endDate, selectedDate }: SearchDates & { selectedDate?: OrbelDate }) =>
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
