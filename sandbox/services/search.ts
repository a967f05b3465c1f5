import type { Route } from '../service';

export const searchRoutes: readonly Route[] = [];
