import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import {
  getFullTextSearchSuggestState,
  getInplaceSearchSuggestionsIds,
} from '@/shop/search/fullTextSearch/fullTextSearchSuggest.selectors';
import type { SearchResultItem } from '@/shop/search/requestSearchResults/search.types';
import { getRequestSearchState } from '@/shop/search/requestSearchResults/searchState.selectors';
import { lookupCurrentItems } from './searchProducts.selectors';
import { getFilteredProducts } from './searchResults.selectors';

/*
 * Looking for a product within the results.
 */

export const inplaceSearchState = (state: AppState) => getRequestSearchState(state).inplaceSearch;
export const inplaceSearchQuery = (state: AppState) => inplaceSearchState(state)?.query;
export const inplaceSearchProductId = (state: AppState) => inplaceSearchState(state)?.productId;

export const isInplaceSearchActive = (state: AppState): boolean =>
  inplaceSearchState(state)?.active === true && !getFullTextSearchSuggestState(state).updating;

/** The product that was picked, or all that the text suggests. */
export const inplaceSearchProductList = createSelector(
  [isInplaceSearchActive, inplaceSearchProductId, getInplaceSearchSuggestionsIds, lookupCurrentItems],
  (isActive, productId, suggestedIds, lookup): readonly SearchResultItem[] =>
    isActive ? lookup(productId ? [productId] : suggestedIds) : EMPTY_LIST,
);

/** The filtered results without those. */
export const getInplaceFilteredSearchResults = createSelector(
  [getFilteredProducts, inplaceSearchProductList],
  ({ products }, found) => {
    const foundIds = new Set(found.flatMap(({ ProductId }) => ProductId ?? []));
    return products.filter(({ ProductId }) => ProductId === undefined || !foundIds.has(ProductId));
  },
);
