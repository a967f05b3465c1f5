import { isAwaited, STATE_ERROR } from '@/api/search.fetchStates';
import type { OrderItem } from '@/api/types/orderItems';
import type { Content } from '@/api/types/products';
import type { ProductInfo } from '@/api/types/productSummaries';
import type { SearchQuery } from '@/api/types/searches';
import type { Id } from '@/api/types/values';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type { ProductDetailsState } from './productDetails.reducer';

/*
 * The open product as the store holds it.
 */

export const getProductState = (state: AppState): Partial<ProductDetailsState> =>
  state.browse?.productDetails ?? EMPTY_RECORD;

export const isFetching = (state: AppState): boolean => isAwaited(getProductState(state).fetchState);

export const getFetchError = (state: AppState): typeof STATE_ERROR | false =>
  getProductState(state).fetchState === STATE_ERROR && STATE_ERROR;

export const getProductInfo = (state: AppState): ProductInfo => getProductState(state).productInfo ?? EMPTY_RECORD;
export const getProductId = (state: AppState) => getProductInfo(state).ProductId;
/** Whether the held product is the given one. Ids of links are texts. */
export const isHeldProduct = (state: AppState, productId: Id | undefined): boolean =>
  productId !== undefined && String(getProductId(state)) === String(productId);

export const getProductType = (state: AppState) => getProductInfo(state).ProductTypeCode;
export const getHasTimedInventory = (state: AppState) => getProductInfo(state).HasTimedInventory;
export const getProductOrderCount = (state: AppState) => getProductInfo(state).ProductOrderCount;
export const getProductContent = (state: AppState): Content => getProductInfo(state).Content ?? EMPTY_RECORD;
export const getSkuInfo = (state: AppState): NonNullable<ProductInfo['skuInfo']> =>
  getProductInfo(state).skuInfo ?? EMPTY_RECORD;

export const getShowMapState = (state: AppState) => getProductState(state).showMap;

/** With its dates and rooms. Empty while the held product was requested without dates. */
export const getLastProductDetailsQuery = (state: AppState): SearchQuery => {
  const { meta } = getProductState(state);
  return meta && 'startDate' in meta && meta.startDate ? meta : EMPTY_RECORD;
};

/** The rooms last found for each hotel, by its id. */
export const getHotelRoomsUpgradeOffers = (state: AppState): Readonly<Record<string, readonly OrderItem[]>> =>
  getProductState(state).hotelRoomsUpgradeOffers ?? EMPTY_RECORD;

/** What is on offer, as the response has it. */
export const getRawEventItems = (state: AppState): readonly OrderItem[] =>
  getProductState(state).eventItems ?? EMPTY_LIST;
