/** What the scripts of the seller's web site know as one module. */
export * from '@/core/dates';
export { cameFromSameSubdomain, getSearchResultRoute } from './webConfig';
export * from '@/shop/search/query.builders';
export * from './analyticsUtils';
