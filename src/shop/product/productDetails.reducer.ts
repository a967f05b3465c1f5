import type { CatalogQuery } from '@/api/dromethApi';
import {
  type FetchState,
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
} from '@/api/search.fetchStates';
import type { OrderItem } from '@/api/types/orderItems';
import type { ProductInfo } from '@/api/types/productSummaries';
import type { SearchQuery } from '@/api/types/searches';
import { type Action, type ActionOf, type ActionsOf, handleActions } from '@/core/actionKit';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { createLogger } from '@/core/logger/logger';
import { ignoreStale, type LatestRequest } from '@/core/store/ignoreStale';
import { compareFnFactory } from '@/core/util/compare';
import { deepEqual } from '@/core/util/deepEqual';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type * as responses from '@/shop/catalog/catalogData/productResponses';
import type * as actions from './productDetails.actions';
import { CONSTANTS } from './productDetails.constants';

type Query = SearchQuery | CatalogQuery;

export interface ProductDetailsState extends LatestRequest {
  /** The query of the held product. */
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

type DetailsAction = ActionOf<typeof responses.productDetailsResponse>;
type CatalogAction = ActionOf<typeof responses.catalogDataResponse>;

const isHeld = ({ meta, fetchState }: ProductDetailsState, query?: Query): boolean =>
  fetchState === STATE_COMPLETE && meta !== undefined && deepEqual(meta, query);

const requestStarted = (state: ProductDetailsState, { meta }: { meta?: Query }): ProductDetailsState =>
  isHeld(state, meta) ? state : { ...state, fetchState: STATE_PROCESSING };

const requestFailed = (state: ProductDetailsState): ProductDetailsState => ({ ...state, fetchState: STATE_ERROR });

const byStart = compareFnFactory({ id: 'StartDate' });

const offersIn = ({ payload, meta }: DetailsAction): readonly OrderItem[] => {
  const offers = payload.orderItems ?? EMPTY_LIST;
  return meta.sort ? offers : [...offers].sort(byStart);
};

/** Rooms are kept for every hotel, also from stale responses: a cart with two hotels requests both at once. */
const keepRooms = (state: ProductDetailsState, action: DetailsAction): ProductDetailsState => {
  const { ProductTypeCode, ProductId = '' } = action.payload.productInfo ?? {};
  if (ProductTypeCode !== PRODUCT_TYPE.HOTEL) return state;
  const rooms = offersIn(action);
  const held = state.hotelRoomsUpgradeOffers;
  return deepEqual(held[ProductId], rooms)
    ? state
    : { ...state, hotelRoomsUpgradeOffers: { ...held, [ProductId]: rooms } };
};

const details = ignoreStale<ProductDetailsState, DetailsAction>({
  start: (state, action) => {
    logger.log('started receiving product details', state, action.meta);
    return requestStarted(state, action);
  },
  next: (state, action) => {
    const { payload, meta } = action;
    logger.log('done receiving product details', state, payload);
    if (!payload.productInfo) return requestFailed(state);
    const eventItems = offersIn(action);
    if (isHeld(state, meta) && deepEqual(state.eventItems, eventItems)) return state;
    return {
      ...state,
      meta,
      productInfo: payload.productInfo,
      eventItems,
      searchStart: meta.startDate,
      searchEnd: meta.endDate,
      fetchState: STATE_COMPLETE,
    };
  },
  throw: (state, { payload }) => {
    logger.error('error receiving product details', state, payload);
    return requestFailed(state);
  },
});

const catalogue = ignoreStale<ProductDetailsState, CatalogAction>({
  start: (state, action) => {
    logger.log('started receiving catalog data', state, action.meta);
    return requestStarted(state, action);
  },
  next: (state, { payload, meta }) => {
    logger.log('done receiving catalog data', state, payload);
    if (isHeld(state, meta)) return state;
    // A product that the catalogue does not have comes back as one without an id.
    if (!payload?.ProductTypes && payload?.ProductId === undefined) return requestFailed(state);
    const isSameProduct = String(payload.ProductId) === String(state.productInfo.ProductId);
    return {
      ...state,
      meta,
      productInfo: payload,
      eventItems: isSameProduct ? state.eventItems : EMPTY_LIST,
      fetchState: STATE_COMPLETE,
    };
  },
  throw: (state, { payload }) => {
    logger.error('error receiving catalog data', state, payload);
    return requestFailed(state);
  },
});

/** The account requests the products of all its orders at once. Those go to the catalogue alone. */
const forOneProduct =
  <Received extends Action>(handle: (state: ProductDetailsState, action: Received) => ProductDetailsState) =>
  (state: ProductDetailsState, action: Received & { meta?: CatalogQuery }): ProductDetailsState =>
    Array.isArray(action.meta?.productId) ? state : handle(state, action);

/** The product whose page is open. */
export const productDetailsReducer = handleActions<ProductDetailsState, ActionsOf<typeof actions & typeof responses>>(
  {
    [CONSTANTS.GET_PRODUCT_DETAILS]: {
      ...details,
      next: (state, action) => details.next(keepRooms(state, action), action),
    },
    [CONSTANTS.GET_CATALOG_DATA]: {
      start: forOneProduct(catalogue.start),
      next: forOneProduct(catalogue.next),
      throw: forOneProduct(catalogue.throw),
    },
    [CONSTANTS.SHOW_MAP]: {
      next: (state, { payload: showMap }) => ({ ...state, showMap }),
    },

    [CONSTANTS.GET_ORDER_ITEMS]: {
      start: (state, { meta }) => {
        logger.log('started receiving order items', state, meta);
        return isHeld(state, meta) ? state : { ...state, orderItems: { fetchState: STATE_PROCESSING } };
      },
      next: (state, { payload, meta }) => {
        logger.log('done receiving order items', state, payload);
        if (isHeld(state, meta)) return state;
        const values = payload.orderItems ?? [];
        const orderItems = {
          meta,
          fetchState: values.length > 0 ? STATE_COMPLETE : STATE_ERROR,
          values,
          searchStart: meta.startDate,
          searchEnd: meta.endDate,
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
