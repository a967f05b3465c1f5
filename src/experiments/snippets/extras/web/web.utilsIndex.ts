/** What the scripts of the seller's web site know as one module. */
export * from './analyticsUtils';
export { cameFromSameSubdomain, getSearchResultRoute } from './webConfig';
export * from '@/core/dates';
export * from '@/shop/search/query.builders';
