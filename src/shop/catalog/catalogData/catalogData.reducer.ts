import type { CatalogQuery } from '@/api/dromethApi';
import {
  type FetchState,
  STATE_COMPLETE,
  STATE_ERROR,
  STATE_PENDING,
  STATE_PROCESSING,
} from '@/api/search.fetchStates';
import type { Category, CategoryGroup, Product } from '@/api/types/products';
import type { OpeningHours, ProductInfo } from '@/api/types/productSummaries';
import type { Id } from '@/api/types/values';
import {
  type Action,
  type ActionOf,
  type ActionsOf,
  type FailedAction,
  handleActions,
  type StartedAction,
} from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { firstOfEach } from '@/core/util/firstOfEach';
import { isMatch } from '@/core/util/isMatch';
import { mergeDeep } from '@/core/util/mergeDeep';
import type * as actions from './catalogData.actions';
import type { CatalogRecord } from './catalogData.api';
import { CONSTANTS, PRODUCT_RESPONSES as DETAILS } from './catalogData.constants';
import { _hasPast, MAX_AGE } from './catalogData.freshness';
import type * as responses from './productResponses';

/** Opening hours come with a product's details, in place of the service's own form. */
export type CatalogProduct = Product & { OperatingHours?: OpeningHours[] };

export interface CatalogState {
  /** By product id. */
  products: Readonly<Record<string, CatalogProduct>>;
  /** When all products of a type were last loaded, in milliseconds. */
  lastUpdated: Readonly<Record<string, number>>;
  refInfo: { readonly categories: readonly Category[]; readonly categoryGroups: readonly CategoryGroup[] };
  fetchState: FetchState;
}

declare module '@/core/store/state' {
  interface AppState {
    catalog: CatalogState;
  }
}

const initialState: CatalogState = {
  products: EMPTY_RECORD,
  lastUpdated: EMPTY_RECORD,
  refInfo: { categories: EMPTY_LIST, categoryGroups: EMPTY_LIST },
  fetchState: STATE_PENDING,
};

const logger = createLogger('orbel-app-retail-travel.catalogData.reducer');

type CatalogAction = ActionOf<typeof actions.getProductCatalogData | typeof responses.catalogDataResponse>;

/** Whether a query asks for all products of a type. */
export const _isOptimizedSearchMeta = (query: CatalogQuery = EMPTY_RECORD): boolean =>
  Object.keys(query).every((name) => name === 'productType');

const loadStarted = (state: CatalogState, { meta }: StartedAction<CatalogAction['meta']>): CatalogState => {
  logger.log('started receiving catalog results', state, meta);
  if (!_isOptimizedSearchMeta(meta)) return { ...state, fetchState: STATE_PROCESSING };

  const { [meta?.productType ?? '']: lastUpdated, ...others } = state.lastUpdated;
  if (!_hasPast(lastUpdated, MAX_AGE)) return { ...state, fetchState: STATE_COMPLETE };
  return {
    ...state,
    products: filterProductsByProductType(state.products, meta?.productType),
    lastUpdated: others,
    fetchState: STATE_PROCESSING,
  };
};

/** The products of all other types. */
export const filterProductsByProductType = (
  products: CatalogState['products'],
  productType?: string,
): CatalogState['products'] =>
  productType
    ? Object.fromEntries(Object.entries(products).filter(([, product]) => product['@ProductTypeCode'] !== productType))
    : products;

const catalogArrived = (state: CatalogState, { payload, meta }: CatalogAction): CatalogState => {
  if (!payload) return { ...state, fetchState: STATE_ERROR };
  logger.log('product catalog data loaded', state, payload);
  const loaded = (payload.ProductTypes?.ProductType ?? []).flatMap(({ Products }) => Products?.Product ?? []);
  const loadedType = _isOptimizedSearchMeta(meta) ? meta?.productType : undefined;
  return {
    products: withProducts(state.products, loaded),
    lastUpdated: loadedType ? { ...state.lastUpdated, [loadedType]: Date.now() } : state.lastUpdated,
    refInfo: _processRefInfo(state.refInfo, payload.RefInfo),
    fetchState: STATE_COMPLETE,
  };
};

/** Products of which the response says nothing new stay the same objects, and so does the record of them all. */
const withProducts = (held: CatalogState['products'], loaded: readonly Product[]): CatalogState['products'] => {
  const changed: Record<string, CatalogProduct> = {};
  for (const product of loaded) {
    const id = product['@Id'] ?? '';
    const known = held[id];
    if (!known) changed[id] = product;
    else if (!isMatch(known, product)) changed[id] = mergeDeep(known, product);
  }
  // Hundreds of products: in browsers a spread takes many times as long; phones would be a little faster with it.
  return Object.keys(changed).length > 0 ? Object.assign({}, held, changed) : held;
};

/** Categories are only ever added. */
export const _processRefInfo = (
  held: CatalogState['refInfo'],
  loaded: CatalogRecord['RefInfo'],
): CatalogState['refInfo'] => {
  const categories = withNew(held.categories, loaded?.Categories?.Category);
  const categoryGroups = withNew(held.categoryGroups, loaded?.CategoryGroups?.CategoryGroup);
  const isSame = categories === held.categories && categoryGroups === held.categoryGroups;
  return isSame ? held : { categories, categoryGroups };
};

const withNew = <Entry extends { '@Id'?: Id }>(held: readonly Entry[], loaded?: readonly Entry[]) => {
  // A lone entry can come without its list.
  if (!Array.isArray(loaded)) return held;
  const all = firstOfEach([...held, ...loaded], (entry) => entry['@Id']);
  return all.length > held.length ? all : held;
};

const loadFailed = (state: CatalogState, { payload }: FailedAction): CatalogState => {
  logger.error('error receiving product catalog data', state, payload);
  return { ...state, fetchState: STATE_ERROR };
};

const handleDetails = (
  state: CatalogState,
  { payload }: ActionOf<typeof responses.productDetailsResponse>,
): CatalogState => {
  const { productInfo } = payload;
  if (productInfo?.ProductId === undefined) return state;
  logger.log('product catalog data loaded from product details', state, payload);
  const { ProductId, Content, OperatingHours } = productInfo;
  const known = state.products[ProductId];
  if (!known) return withProduct(state, ProductId, toCatalogProduct(productInfo));
  if (!Content || isMatch(known.Content, Content)) return state;
  return withProduct(state, ProductId, {
    ...known,
    Content: mergeDeep(known.Content ?? {}, Content),
    OperatingHours: OperatingHours ?? known.OperatingHours,
  });
};

const withProduct = (state: CatalogState, id: Id, product: CatalogProduct): CatalogState => ({
  ...state,
  products: { ...state.products, [id]: product },
});

const toCatalogProduct = (product: ProductInfo): CatalogProduct => ({
  '@Id': product.ProductId,
  '@ProductTypeCode': product.ProductTypeCode,
  '@HasTimedInventory': product.HasTimedInventory,
  Name: product.ProductName,
  '@PropertyName': product.PropertyName,
  Content: product.Content,
  OperatingHours: product.OperatingHours,
});

const load = { start: loadStarted, next: catalogArrived, throw: loadFailed };

/** The products of the catalogue, as far as they have been loaded. */
export const catalogDataReducer = handleActions<
  CatalogState,
  ActionsOf<typeof actions & typeof responses> | Action<typeof DETAILS.CLEAR_CATALOG_DATA>
>(
  {
    [CONSTANTS.CATALOG_GET_PRODUCT_DATA]: load,
    [DETAILS.GET_CATALOG_DATA]: load,
    [DETAILS.GET_PRODUCT_DETAILS]: {
      next: handleDetails,
      throw: logOnly(logger.error, 'error receiving product catalog data from product details'),
    },
    [DETAILS.CLEAR_CATALOG_DATA]: () => initialState,
  },
  initialState,
);
