/** Everything that can be read of how much products are in demand. */
export * from '../extras/catalog/siteMetrics.selectors';
export * from '@/shop/catalog/siteMetrics/siteMetrics.selectors';
