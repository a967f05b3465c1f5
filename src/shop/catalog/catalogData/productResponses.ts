import type { CatalogQuery } from '@/api/dromethApi';
import type { SearchQuery, SearchResult } from '@/api/types/searches';
import { createAction } from '@/core/actionKit';
import type { CatalogRecord } from './catalogData.api';
import { PRODUCT_RESPONSES } from './catalogData.constants';

/*
 * Responses that the catalogue and the open product both keep. Whoever opens a product makes the requests.
 */

export const productDetailsResponse = createAction(
  PRODUCT_RESPONSES.GET_PRODUCT_DETAILS,
  (response: Promise<SearchResult>, _: SearchQuery) => response,
  (_, query) => query,
);

export const catalogDataResponse = createAction(
  PRODUCT_RESPONSES.GET_CATALOG_DATA,
  (response: Promise<CatalogRecord | undefined>, _: CatalogQuery) => response,
  (_, query) => query,
);
