/** Everything that can be read of the route as snippets report it. */
export * from '@/core/webPage/currentRoute.selectors';
export * from '../extras/pages/currentRoute.selectors';
