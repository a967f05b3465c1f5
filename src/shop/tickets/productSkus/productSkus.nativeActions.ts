import { getProductSkus } from '@/api/dromethApi';
import type { SearchResult } from '@/api/types/searches';
import { createAction, createActionThunk, type StoreApi } from '@/core/actionKit';
import { getSearchMerchListByProductType } from '@/shop/search/requestSearchResults/searchState.selectors';
import { loadedSkusQuerySelector } from './loadedSkus.selectors';
import { resetSelectedSkuForm, type SkuQuery } from './productSkus.actions';
import { CONSTANTS } from './productSkus.constants';

/** They are offered in the list of the shows. */
const requestSkus = (query: SkuQuery, { getState }: StoreApi): Promise<SearchResult> => {
  const { defaultMerchList } = query;
  const merchListName = getSearchMerchListByProductType(getState())({ productType: 'SHOW', defaultMerchList });
  return getProductSkus({ ...query, merchListName }, query.productTypeForHeader);
};

/** The ticket types of one product at one time, none of them chosen yet. */
export const getProductSkusNative = createActionThunk(
  CONSTANTS.GET_PRODUCT_SKUS,
  async (query: SkuQuery, api: StoreApi) => {
    const result = await requestSkus(query, api);
    // What was chosen here on an earlier visit would be bought along.
    api.dispatch(resetSelectedSkuForm(result.orderItems));
    return result;
  },
  (query) => query,
);

const skusRefreshed = createAction(
  CONSTANTS.GET_PRODUCT_SKUS,
  (result: SearchResult, _: SkuQuery) => result,
  (_, query) => query,
);

/** Has the ticket types at hand say anew how many are left. They stay on the screen meanwhile, and what is chosen stays so. */
export const refreshSkus = async (api: StoreApi): Promise<SearchResult | undefined> => {
  const query = loadedSkusQuerySelector(api.getState());
  if (!query) return undefined;
  const result = await requestSkus({ ...query, noCache: true }, api);
  api.dispatch(skusRefreshed(result, query));
  return result;
};
