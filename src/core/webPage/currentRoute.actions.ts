import { createAction } from '@/core/actionKit';
import { CURRENT_ROUTE_CHANGED } from './routing.constants';

export interface RouteEntry {
  name?: string;
  path?: string;
  /** The route shows a page of fixed content. */
  isStaticPage?: boolean;
}

export const currentRouteChanged = createAction(
  CURRENT_ROUTE_CHANGED,
  ({ name, path, isStaticPage }: RouteEntry): RouteEntry => ({ name, path, isStaticPage }),
);
