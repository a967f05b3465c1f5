import { pageLocation } from '@/core/environment/pageLocation';
import type { AppState } from '@/core/store/state';
import type { RoutingLocation } from '@/core/webPage/routing.reducer';
import { queryParamsSelector, routingLocationSelector } from '@/core/webPage/routing.selectors';

/** Callers can put other functions in place of those that a selector builds on. */
interface LocationOptions {
  routingLocationSelectorFn?: (state: AppState) => RoutingLocation;
}

interface PageOptions extends LocationOptions {
  /** Stands in when the state has no location. */
  windowObj?: { location: { pathname: string; search: string } };
}

const page = { location: pageLocation };

export const routingLocationKeySelector = (
  state: AppState,
  { routingLocationSelectorFn = routingLocationSelector }: LocationOptions = {},
) => routingLocationSelectorFn(state).key;

export const routingLocationPathNameSelector = (
  state: AppState,
  { routingLocationSelectorFn = routingLocationSelector, windowObj = page }: PageOptions = {},
) => routingLocationSelectorFn(state).pathname || windowObj.location.pathname;

export const routingLocationSearchSelector = (
  state: AppState,
  { routingLocationSelectorFn = routingLocationSelector, windowObj = page }: PageOptions = {},
) => routingLocationSelectorFn(state).search || windowObj.location.search;

export const fromFacebookSelector = (state: AppState) => Boolean(queryParamsSelector(state).fromFacebook);

export const facebookCodeSelector = (state: AppState) => Boolean(queryParamsSelector(state).code);

export const successFromFacebookSelector = (state: AppState) =>
  fromFacebookSelector(state) && facebookCodeSelector(state);

export const isBillingPage = (state: AppState) => /billing/i.test(routingLocationSelector(state).pathname ?? '');
