/** What is known of the service's records, apart from the calls that carry them. */
export * from './orderItem.helpers';
export * from './recordShape';
export * from './requestNodes';
