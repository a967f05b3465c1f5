import * as api from '@/api/api.facade';
import type { CrossSellQuery, MerchListQuery } from '@/api/dromethApi';
import { createAction } from '@/core/actionKit';
import { CONSTANTS, STATUS } from './requestMerchList.constants';

export { CONSTANTS, STATUS };

/** Lists that the seller has put together, by their codes. */
export const getMerchList = createAction(
  CONSTANTS.GET_MERCH_LIST,
  (request: MerchListQuery) => api.getMerchList(request),
  (request) => request,
);

/** Lists that go with what the shopper looks at or has in the cart. */
export const getCrossSell = createAction(
  CONSTANTS.GET_CROSS_SELL,
  (request: CrossSellQuery) => api.getCrossSell(request),
  (request) => request,
);
