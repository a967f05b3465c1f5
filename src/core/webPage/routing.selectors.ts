import type { AppState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';
import type { RoutingLocation, RoutingState } from './routing.reducer';

export const routeSelector = (state: AppState): RoutingState => state.routing;

export const routingLocationSelector = (
  state: AppState,
  { routeSelectorFn = routeSelector }: { routeSelectorFn?: (state: AppState) => RoutingState } = {},
): RoutingLocation => routeSelectorFn(state).locationBeforeTransitions ?? EMPTY_RECORD;

export const queryParamsSelector = (state: AppState) => routingLocationSelector(state).query ?? EMPTY_RECORD;
