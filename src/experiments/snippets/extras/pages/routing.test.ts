import type { AppState } from '@/core/store/state';
import { currentRouteChanged } from '@/core/webPage/currentRoute.actions';
import { currentRouteReducer } from '@/core/webPage/currentRoute.reducer';
import { type RoutingLocation, routingReducer } from '@/core/webPage/routing.reducer';
import { queryParamsSelector } from '@/core/webPage/routing.selectors';
import { didVisitRouteSelector, previousRouteName } from './currentRoute.selectors';
import { isBillingPage, routingLocationPathNameSelector, successFromFacebookSelector } from './routing.selectors';

test('every route that was entered is kept, and entering the current one again changes nothing', () => {
  const entered = ['a', 'b', 'c'].map((name) => currentRouteChanged({ name, path: `/${name}` }));
  const currentRoute = entered.reduce<ReturnType<typeof currentRouteReducer> | undefined>(
    currentRouteReducer,
    undefined,
  );
  const state = { currentRoute } as AppState;

  expect(previousRouteName(state)).toBe('b');
  expect(['a', 'c', 'd'].map((name) => didVisitRouteSelector(name)(state))).toEqual([true, true, false]);
  expect(currentRouteReducer(currentRoute, currentRouteChanged({ name: 'c', path: '/other' }))).toBe(currentRoute);
});

test('what is read from the location of a page has a response without one', () => {
  const read = (locationBeforeTransitions: RoutingLocation | null) => {
    const state = { routing: { locationBeforeTransitions } } as AppState;
    return [queryParamsSelector, successFromFacebookSelector, isBillingPage, routingLocationPathNameSelector].map(
      (selector) => selector(state),
    );
  };
  const query = { code: '1', fromFacebook: '1' };

  expect(read(routingReducer(undefined, { type: 'any' }).locationBeforeTransitions)).toEqual([{}, false, false, '/']);
  expect(read({ pathname: '/x/BILLing', query })).toEqual([query, true, true, '/x/BILLing']);
});
