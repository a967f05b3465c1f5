import {
  type CrossSellQuery,
  getCrossSell as requestCrossSell,
  getMerchList as requestMerchList,
  type MerchListQuery,
} from '@/api/dromethApi';
import { createAction } from '@/core/actionKit';
import { CONSTANTS } from './requestMerchList.constants';

/** Lists that the seller has put together, by their codes. */
export const getMerchList = createAction(
  CONSTANTS.GET_MERCH_LIST,
  (request: MerchListQuery) => requestMerchList(request),
  (request) => request,
);

/** Lists that go with what the shopper looks at or has in the cart. */
export const getCrossSell = createAction(
  CONSTANTS.GET_CROSS_SELL,
  (request: CrossSellQuery) => requestCrossSell(request),
  (request) => request,
);
