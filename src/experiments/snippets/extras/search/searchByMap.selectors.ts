import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { getProductsWithAvailability } from '@/shop/search/requestSearchResults/searchDay.selectors';
import { getSearchState } from '@/shop/search/requestSearchResults/searchState.selectors';
import { getFilteredItems } from './catalogCategories.selectors';
import type { SearchByMapState } from './searchByMap.reducer';
import { geofenceProducts } from './searchResults.filtering';
import { getFilteredProducts } from './searchResults.selectors';

const byMap = (state: AppState): Partial<SearchByMapState> => getSearchState(state).searchByMap ?? EMPTY_RECORD;

export const getGeofence = (state: AppState): Partial<SearchByMapState['geofence']> =>
  byMap(state).geofence ?? EMPTY_RECORD;

/** -1 when none is. */
export const getHoveredProductId = (state: AppState) => byMap(state).hoveredProductId || -1;

export const getMobileMapOpen = (state: AppState): boolean => byMap(state).mobileMapOpen ?? false;

// Within the part of the map that the shopper has chosen: nothing as long as none is.

type Located = Parameters<typeof geofenceProducts>[0][number];

const inGeofence = <Item extends Located>(
  items: readonly Item[] = EMPTY_LIST,
  { active, bounds }: ReturnType<typeof getGeofence>,
): readonly Item[] => (active && bounds ? geofenceProducts(items, bounds) : EMPTY_LIST);

export const getGeofencedProductsWithAvailability = createSelector(
  [getProductsWithAvailability, getGeofence],
  ({ products }, geofence) => ({ products: inGeofence(products, geofence) }),
);

export const getGeofencedFilteredProducts = createSelector(
  [getFilteredProducts, getGeofence],
  ({ products }, geofence) => ({ products: inGeofence(products, geofence) }),
);

export const getGeofencedFilteredItems = createSelector([getFilteredItems, getGeofence], inGeofence);
