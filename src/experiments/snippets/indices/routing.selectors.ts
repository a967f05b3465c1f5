/** Everything that can be read of the page that the app stands for. */
export * from '@/core/webPage/routing.selectors';
export * from '../extras/pages/routing.selectors';
