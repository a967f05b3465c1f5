import type { Route } from '../service';

export const catalogRoutes: readonly Route[] = [];
