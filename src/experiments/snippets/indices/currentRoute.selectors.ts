/** Everything that can be read of the route as snippets report it. */
export * from '../extras/pages/currentRoute.selectors';
export * from '@/core/webPage/currentRoute.selectors';
