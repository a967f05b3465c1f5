import type { Action, Dispatch, StoreApi } from '@/core/actionKit';
import type { AppState } from '@/core/store/state';
import { currentRouteChanged } from './currentRoute.actions';
import { currentRouteReducer } from './currentRoute.reducer';
import {
  didVisitRouteSelector,
  isBillingPage,
  previousRouteName,
  queryParamsSelector,
  routingLocationPathNameSelector,
  successFromFacebookSelector,
} from './currentRoute.selectors';
import { setIndicatorDisplayUntilTime } from './indicator.actions';
import { indicatorReducer } from './indicator.reducer';
import { focusIntent } from './intents.actions';
import { intentsReducer } from './intents.reducer';
import { routingReducer, type RoutingLocation } from './routing.reducer';

test('every route that was entered is remembered, and entering the current one again changes nothing', () => {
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

test('what is read from the location of a page has an answer without one', () => {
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

test('a wish for the focus is taken back without a name', () => {
  const wished = intentsReducer(undefined, focusIntent('GUEST_INFO'));
  expect(wished).toEqual({ focus: 'GUEST_INFO' });
  expect(intentsReducer(wished, focusIntent())).toEqual({ focus: null });
});

describe('an indicator', () => {
  let state: ReturnType<typeof indicatorReducer>;
  const dispatch = ((action: Action | ((api: StoreApi) => Action)) => {
    state = indicatorReducer(state, typeof action === 'function' ? action({ dispatch } as StoreApi) : action);
  }) as Dispatch;

  beforeEach(() => {
    jest.useFakeTimers({ now: 1000 });
    state = {};
  });
  afterEach(() => jest.useRealTimers());

  test('is shown until the time that was set last', () => {
    dispatch(setIndicatorDisplayUntilTime({ key: 'seats', timestamp: 11_000 }));
    dispatch(setIndicatorDisplayUntilTime({ key: 'seats', timestamp: 21_000 }));
    jest.advanceTimersByTime(19_999);
    expect(state).toEqual({ seats: { displayUntilTime: 21_000 } });
    jest.advanceTimersByTime(1);
    expect(state).toEqual({ seats: { displayUntilTime: undefined } });
  });

  test('without a key is refused, and no timer runs', () => {
    dispatch(setIndicatorDisplayUntilTime({ key: '', timestamp: 5000 }));
    expect(state).toEqual({});
    expect(jest.getTimerCount()).toBe(0);
  });
});
