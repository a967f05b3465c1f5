import { getProductOrder, getProductViews, getPromotionViews } from '@/api/dromethApi';
import { createAction } from '@/core/actionKit';
import { CONSTANTS } from './siteMetrics.constants';

/** How many shoppers look at products, or are about to buy them. */
export const getProductViewsItem = createAction(
  CONSTANTS.GET_PRODUCT_VIEW_ITEM,
  (query: Parameters<typeof getProductViews>[0]) => getProductViews(query),
  (query) => query,
);

/** How often products and their ticket types were bought within a day. */
export const getProductOrderList = createAction(
  CONSTANTS.GET_PRODUCT_ORDERS,
  (query: Parameters<typeof getProductOrder>[0]) => getProductOrder(query),
  (query) => query,
);

export const getPromotionViewsItem = createAction(
  CONSTANTS.GET_PROMOTION_VIEWS,
  (query: Parameters<typeof getPromotionViews>[0]) => getPromotionViews(query),
  (query) => query,
);
