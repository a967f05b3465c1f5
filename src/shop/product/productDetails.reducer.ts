import type { CatalogQuery } from '@/api/dromethApi';
import {
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
  type FetchState,
} from '@/api/search.fetchStates';
import type { OrderItem } from '@/api/types/orderItems';
import type { ProductInfo } from '@/api/types/productSummaries';
import type { SearchQuery, SearchResult } from '@/api/types/searches';
import { handleActions, type FailedAction, type PayloadAction } from '@/core/actionKit';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { createLogger } from '@/core/logger/logger';
import { deepEqual } from '@/core/util/deepEqual';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type { CatalogRecord } from '@/shop/catalog/catalogData/catalogData.api';
import { compareFnFactory } from '@/shop/search/requestSearchResults/search.sorts';
import { CONSTANTS } from './productDetails.constants';

type Query = SearchQuery | CatalogQuery;

export interface ProductDetailsState {
  /** What was asked for last: only its response counts. */
  latest?: Query;
  /** What the held product was asked for with. */
  meta?: Query;
  productInfo: ProductInfo;
  /** What is on offer: performances, departures or rooms. */
  eventItems: readonly OrderItem[];
  searchStart?: string;
  searchEnd?: string;
  /** The rooms last found for each hotel. */
  hotelRoomsUpgradeOffers: Readonly<Record<string, readonly OrderItem[]>>;
  showMap: boolean;
  fetchState: FetchState;
  /** The tables of a restaurant, once they have been searched for. */
  orderItems?: {
    fetchState: FetchState;
    meta?: SearchQuery;
    values?: readonly OrderItem[];
    searchStart?: string;
    searchEnd?: string;
  };
}

declare module '@/core/store/state' {
  interface BrowseState {
    productDetails: ProductDetailsState;
  }
}

const initialState: ProductDetailsState = {
  eventItems: EMPTY_LIST,
  hotelRoomsUpgradeOffers: EMPTY_RECORD,
  productInfo: { ProductAvailability: [{ Availability: [] }] },
  searchStart: '',
  searchEnd: '',
  showMap: false,
  fetchState: STATE_PENDING,
};

const logger = createLogger('orbel-app-retail-travel.productDetails.reducer');

type DetailsAction = PayloadAction<SearchResult | undefined, SearchQuery | undefined>;
type CatalogAction = PayloadAction<CatalogRecord | undefined, CatalogQuery | undefined>;

const isHeld = ({ meta, fetchState }: ProductDetailsState, query?: Query): boolean =>
  fetchState === STATE_COMPLETE && meta !== undefined && deepEqual(meta, query);

const isWanted = ({ latest }: ProductDetailsState, query?: Query): boolean =>
  latest === undefined || deepEqual(latest, query);

/** The account's orders ask for many products at once. Those go to the catalogue alone. */
const isForOneProduct = (query?: CatalogQuery): boolean => !Array.isArray(query?.productId);

const requestStarted = (state: ProductDetailsState, query?: Query): ProductDetailsState =>
  isHeld(state, query) ? state : { ...state, latest: query, fetchState: STATE_PROCESSING };

const requestFailed = (state: ProductDetailsState, query?: Query): ProductDetailsState =>
  isWanted(state, query) ? { ...state, fetchState: STATE_ERROR } : state;

const byStart = compareFnFactory({ id: 'StartDate' });

const handleDetails = (state: ProductDetailsState, { payload, meta }: DetailsAction): ProductDetailsState => {
  logger.log('done receiving product details', state, payload);
  const { orderItems = [], productInfo } = payload ?? {};
  if (!productInfo) return requestFailed(state, meta);

  const eventItems = meta?.sort ? [...orderItems] : [...orderItems].sort(byStart);
  if (isHeld(state, meta) && deepEqual(state.eventItems, eventItems)) return state;
  const withRooms = keepRooms(state, productInfo, eventItems);
  if (!isWanted(state, meta)) return withRooms;
  return {
    ...withRooms,
    meta,
    productInfo,
    eventItems,
    searchStart: meta?.startDate,
    searchEnd: meta?.endDate,
    fetchState: STATE_COMPLETE,
  };
};

/** Rooms are kept for every hotel: a cart with two of them asks for both at once. */
const keepRooms = (
  state: ProductDetailsState,
  { ProductTypeCode, ProductId = '' }: ProductInfo,
  rooms: readonly OrderItem[],
): ProductDetailsState =>
  ProductTypeCode === PRODUCT_TYPE.HOTEL
    ? { ...state, hotelRoomsUpgradeOffers: { ...state.hotelRoomsUpgradeOffers, [ProductId]: rooms } }
    : state;

const catalogArrived = (state: ProductDetailsState, { payload, meta }: CatalogAction): ProductDetailsState => {
  logger.log('done receiving catalog data', state, payload);
  if (!isForOneProduct(meta) || isHeld(state, meta) || !isWanted(state, meta)) return state;
  // A product that the catalogue does not have comes back as one without an id.
  if (!payload?.ProductTypes && payload?.ProductId === undefined) return requestFailed(state, meta);
  const isSameProduct = String(payload.ProductId) === String(state.productInfo.ProductId);
  return {
    ...state,
    meta,
    productInfo: payload,
    eventItems: isSameProduct ? state.eventItems : EMPTY_LIST,
    fetchState: STATE_COMPLETE,
  };
};

/** The product whose page is open. */
export const productDetailsReducer = handleActions<ProductDetailsState>(
  {
    [CONSTANTS.GET_PRODUCT_DETAILS]: {
      start: (state, { meta }: DetailsAction) => {
        logger.log('started receiving product details', state, meta);
        return requestStarted(state, meta);
      },
      next: handleDetails,
      throw: (state, { payload, meta }: FailedAction<SearchQuery>) => {
        logger.error('error receiving product details', state, payload);
        return requestFailed(state, meta);
      },
    },
    [CONSTANTS.GET_CATALOG_DATA]: {
      start: (state, { meta }: CatalogAction) => {
        logger.log('started receiving catalog data', state, meta);
        return isForOneProduct(meta) ? requestStarted(state, meta) : state;
      },
      next: catalogArrived,
      throw: (state, { payload, meta }: FailedAction<CatalogQuery>) => {
        logger.error('error receiving catalog data', state, payload);
        return isForOneProduct(meta) ? requestFailed(state, meta) : state;
      },
    },
    [CONSTANTS.SHOW_MAP]: {
      next: (state, { payload: showMap }: PayloadAction<boolean>) => ({ ...state, showMap }),
    },

    [CONSTANTS.GET_ORDER_ITEMS]: {
      start: (state, { meta }: DetailsAction) => {
        logger.log('started receiving order items', state, meta);
        return isHeld(state, meta) ? state : { ...state, orderItems: { fetchState: STATE_PROCESSING } };
      },
      next: (state, { payload, meta }: DetailsAction) => {
        logger.log('done receiving order items', state, payload);
        if (isHeld(state, meta)) return state;
        const values = payload?.orderItems ?? [];
        const orderItems = {
          meta,
          fetchState: values.length > 0 ? STATE_COMPLETE : STATE_ERROR,
          values,
          searchStart: meta?.startDate,
          searchEnd: meta?.endDate,
        } as const;
        return { ...state, orderItems };
      },
      throw: (state, { payload }) => {
        logger.error('error receiving order items', state, payload);
        return { ...state, orderItems: { fetchState: STATE_ERROR } };
      },
    },
    [CONSTANTS.CLEAR_ORDER_ITEMS]: ({ orderItems: _, ...state }) => state,
  },
  initialState,
);
