/** Everything that can be read of the page that the app stands for. */
export * from '../extras/pages/routing.selectors';
export * from '@/core/webPage/routing.selectors';
