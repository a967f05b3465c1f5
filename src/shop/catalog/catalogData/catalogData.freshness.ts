import type { AppState } from '@/core/store/state';
import { MILLIS_IN } from '@/core/util/time';
import { catalogStateSelector } from './catalogData.accessors';

/*
 * How long the catalogue of a product type can be relied upon.
 */

/** After this the type is loaded again, while its products stay. */
const REFETCH_AGE = 15 * MILLIS_IN.m;

/** After this its products are dropped before they are loaded again. */
export const MAX_AGE = MILLIS_IN.d;

interface OfProductType {
  productType?: string;
  getCatalogState?: typeof catalogStateSelector;
}

interface Freshness extends OfProductType {
  /** Taken in place of what the store knows. */
  lastUpdated?: number;
  getLastUpdatedByProductTypeFn?: typeof getLastUpdatedByProductType;
}

/** When all products of the type were last loaded, by the device's clock. */
export const getLastUpdatedByProductType = (
  state: AppState,
  { productType = '', getCatalogState = catalogStateSelector }: OfProductType,
): number | undefined => getCatalogState(state).lastUpdated?.[productType];

export const _hasPast = (time: number | undefined, age: number): boolean => !time || Date.now() > time + age;

const isOlderThan = (state: AppState, age: number, options: Freshness): boolean => {
  const { lastUpdated, getLastUpdatedByProductTypeFn = getLastUpdatedByProductType } = options;
  return _hasPast(lastUpdated ?? getLastUpdatedByProductTypeFn(state, options), age);
};

export const shouldFetchCatalogData = (
  state: AppState,
  { refetchAge = REFETCH_AGE, ...options }: Freshness & { refetchAge?: number },
): boolean => isOlderThan(state, refetchAge, options);

export const isCatalogDataStale = (
  state: AppState,
  { maxAge = MAX_AGE, ...options }: Freshness & { maxAge?: number },
): boolean => isOlderThan(state, maxAge, options);
