import type { Route } from '../service';

export const textRoutes: readonly Route[] = [];
