import { getProductSkus } from '@/api/dromethApi';
import { createActionThunk, type StoreApi } from '@/core/actionKit';
import { getSearchMerchListByProductType } from '@/shop/search/requestSearchResults/searchState.selectors';
import { resetSelectedSkuForm, type SkuQuery } from './productSkus.actions';
import { CONSTANTS } from './productSkus.constants';

/** The ticket types of one product at one time, none of them chosen yet. They are offered in the list of the shows. */
export const getProductSkusNative = createActionThunk(
  CONSTANTS.GET_PRODUCT_SKUS,
  async (query: SkuQuery, { dispatch, getState }: StoreApi) => {
    const { defaultMerchList } = query;
    const merchListName = getSearchMerchListByProductType(getState())({ productType: 'SHOW', defaultMerchList });
    const result = await getProductSkus({ ...query, merchListName }, query.productTypeForHeader);
    // What was chosen here on an earlier visit would be bought along.
    dispatch(resetSelectedSkuForm(result.orderItems));
    return result;
  },
  (query) => query,
);
