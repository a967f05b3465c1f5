/** Everything that can be read of how much products are in demand. */
export * from '@/shop/catalog/siteMetrics/siteMetrics.selectors';
export * from '../extras/catalog/siteMetrics.selectors';
