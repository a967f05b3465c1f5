import { objectWalker } from '@/core/util/object.walker';
import { queryParams } from '@/core/util/queryParams';
import { ProductInfo, REQUEST_METHOD } from '../api.constants';
import {
  makeClientInfoNode,
  makeJSONPathExclusion,
  makeProductsCriteriaNode,
  makeResultsDirectiveNode,
} from '../requestNodes';
import { urls } from '../service.urls';
import {
  type CatalogBody,
  type CatalogResponse,
  firstProductOf,
  getCatalogProductSkus,
  transformCatalogProduct,
} from '../transforms/search/catalog';
import { getCategoryMap } from '../transforms/search/categories';
import { flattenAndMapProductInfo, imageTagsToUpperCase } from '../transforms/search/products';
import type { ProductInfo as DetailedProduct } from '../types/productSummaries';
import type { Id, OneOrMany } from '../types/values';
import { _checkApiResponseForErrors, _headers, postOptions, readJson, send } from './core';
import { mergeSearchCategoriesInContentDetails } from './productCategories';

/** Needs a type, an id or an address. The flags are sums of the values of the client's flag tables. */
export interface CatalogQuery {
  productType?: string;
  productId?: OneOrMany<Id>;
  productUrl?: string;
  method?: string;
  productInfoFlags?: number;
  skuInfoFlags?: number;
  imageSizeFlags?: number;
  imageTagFlags?: number;
  primaryImagesOnly?: boolean;
  includeCategoryInfo?: boolean;
  includeCategoryGroupInfo?: boolean;
  includeRefInfo?: boolean;
  /** Gives a product that is not sold through the app, with its price range. */
  requiresAltTransform?: boolean;
  /** Gives one flat product, with `includeSkuInfo` its ticket types too. */
  isStaticPage?: boolean;
  includeSkuInfo?: boolean;
}

type SingleProduct = { requiresAltTransform: true } | { isStaticPage: true };

/** What the catalogue tells of products, whatever the dates. */
export function getCatalogData(query: CatalogQuery & SingleProduct): Promise<DetailedProduct>;
export function getCatalogData(query: CatalogQuery): Promise<CatalogResponse | undefined>;
export async function getCatalogData(query: CatalogQuery): Promise<DetailedProduct | CatalogResponse | undefined> {
  const response = await send(...makeRequest(query));
  const body: CatalogBody = {
    ...(await readJson<CatalogBody>(response)),
    ServerTime: response.headers.get('Date') ?? undefined,
  };
  _checkApiResponseForErrors(body.CatalogResponse);
  mergeSearchCategoriesInCatalogResponse(body.CatalogResponse);

  if (query.requiresAltTransform) return transformCatalogProduct(body);
  if (query.isStaticPage && body.CatalogResponse) return flatProduct(query, body);
  objectWalker(body.CatalogResponse?.ProductTypes?.ProductType ?? [], {
    branch: (name, { value }) => {
      if (name !== 'Content') return false;
      if (value) imageTagsToUpperCase(value);
      return true;
    },
  });
  return body.CatalogResponse;
}

const makeRequest = (query: CatalogQuery): [string, RequestInit] => {
  const { productType, productId, productUrl, method = REQUEST_METHOD.POST } = query;
  if (!productType && !productId && !productUrl) {
    throw new Error('Missing product id, type, or url for getting catalog data.');
  }
  const { CATALOG } = urls();
  const headers = _headers(productType);
  if (method === REQUEST_METHOD.GET) return [`${CATALOG}.json?${_makeRequestDataQueryParams(query)}`, { headers }];
  if (method !== REQUEST_METHOD.POST) throw new Error('Unsuppored request method specified.');
  return [CATALOG, postOptions(_makePostRequestData(query), headers)];
};

const _makeRequestDataQueryParams = (query: CatalogQuery) =>
  queryParams({
    include_category_group_info: query.includeCategoryGroupInfo,
    include_category_info: query.includeCategoryInfo,
    include_ref_info: query.includeRefInfo ?? true,
    product_id: query.productId,
    product_type: query.productType,
    product_url: query.productUrl,
  });

const _makePostRequestData = (query: CatalogQuery) => {
  const exclusions = makeJSONPathExclusion(query);
  return {
    CatalogRequest: {
      ...makeClientInfoNode(),
      ...makeProductsCriteriaNode(query),
      ...makeResultsDirectiveNode({
        includeCategoryGroupInfo: query.includeCategoryGroupInfo,
        includeCategoryInfo: query.includeCategoryInfo,
        mutatablePIFlags: productInfoFlagsOf(query),
        skuInfoFlags: query.skuInfoFlags,
        ResponseFilters: exclusions.length > 0 ? { JSONPathExclusion: exclusions } : undefined,
      }),
    },
  };
};

/** Whoever chooses among pictures wants pictures. */
const productInfoFlagsOf = ({ productInfoFlags, imageSizeFlags, imageTagFlags }: CatalogQuery) =>
  imageSizeFlags === undefined && imageTagFlags === undefined
    ? productInfoFlags
    : (productInfoFlags ?? 0) | ProductInfo.Flags.Images;

const flatProduct = (query: CatalogQuery, body: CatalogBody): DetailedProduct => {
  const product = firstProductOf(body);
  const hasCategories = query.includeCategoryInfo && query.includeCategoryGroupInfo;
  const refInfo = body.CatalogResponse?.RefInfo ?? {};
  return {
    ...flattenAndMapProductInfo({
      productInfo: product,
      categoryMap: hasCategories ? getCategoryMap(refInfo) : undefined,
    }),
    ...(query.includeSkuInfo && { skuInfo: getCatalogProductSkus(product) }),
  };
};

const mergeSearchCategoriesInCatalogResponse = ({ RefInfo, ProductTypes }: CatalogResponse = {}): void => {
  if (!RefInfo?.Categories) return;
  for (const { Products } of ProductTypes?.ProductType ?? []) {
    for (const product of Products?.Product ?? []) mergeSearchCategoriesInContentDetails(product, RefInfo);
  }
};
