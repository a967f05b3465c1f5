import type { OrderItem } from '@/api/types/orderItems';
import type { Id } from '@/api/types/values';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { ALL_IN_PRICES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { memoizeEach } from '@/core/util/memoizeEach';
import { itemsWithRatings } from './searchRows.selectors';
import { shownPrices } from './shownPrices';

/*
 * What screens read of one product of the results. There is one index of the rows for each response, since every card on
 * the screen looks its product up.
 */

export interface ProductProps {
  productId?: Id;
}

export const indexRows = <Row extends OrderItem>(rows: readonly Row[]): Readonly<Record<string, Row | undefined>> =>
  Object.fromEntries(rows.map((row) => [row['@ProductId'], row]));

export const currentItemsByProductMapSelector = createSelector([itemsWithRatings], indexRows);

// Prices

interface PricingProps extends ProductProps {
  /** Dollars, for one order. */
  orderProcessingFee?: number;
}

const pricing = createSelector(
  [currentItemsByProductMapSelector, (state: AppState) => getFeature(state)(ALL_IN_PRICES)],
  (rows, isAllIn) =>
    memoizeEach(
      ({ productId = '', orderProcessingFee }: PricingProps) => {
        const row = rows[productId];
        return shownPrices(row, isAllIn && row?.ProductTypeCode === PRODUCT_TYPE.SHOW && orderProcessingFee);
      },
      ({ productId, orderProcessingFee }) => `${productId}:${orderProcessingFee}`,
    ),
);

/** In whole dollars; not a number for a product without a row. */
export const getPricingByProductId = (state: AppState, props: PricingProps) => pricing(state)(props);

// Ratings

const ratingTitles = [
  { below: 3, title: 'Okay' },
  { below: 4, title: 'Good!' },
  { below: 4.3, title: 'Very Good!' },
  { below: 4.5, title: 'Excellent!' },
  { below: 4.7, title: 'Wonderful!' },
  { below: Infinity, title: 'Exceptional!' },
];

export const _ratingTitleDeterminer = (rating?: number | string): string => {
  const value = Number(rating);
  return value >= 0 ? (ratingTitles.find(({ below }) => value < below)?.title ?? '') : '';
};
