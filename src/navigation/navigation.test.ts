import type { Action } from '@/core/actionKit';
import type { AppState } from '@/core/store/state';
import { deviceStorage } from '@/platform/deviceStorage';
import { updates } from '@/platform/updates';
import { modalAction, setCodePushBundleVersion, setCurrentRoute, setTheme } from './navigation.actions';
import { TRANSITION_END } from './navigation.constants';
import { transitionReducer, type TransitionState } from './navigation.reducer';
import {
  getCalendarStatus,
  getStateIndexPath,
  isSceneActiveByKey,
  isSceneActiveByName,
  isStackAtRoot,
} from './navigation.selectors';
import { NavigationService, type RouteRecord } from './NavigationService';
import { BACK, navigate } from './navigator.actions';

const after = (...actions: Action[]) =>
  actions.reduce<TransitionState | undefined>(transitionReducer, undefined) as TransitionState;

test('a navigation marks that a screen is changing, and whether it opened the side menu', () => {
  expect(after(navigate('DrawerOpen'))).toMatchObject({ isTransitioning: true, drawerStatus: true });
  expect(after(navigate('DrawerOpen'), { type: BACK })).toMatchObject({ isTransitioning: true, drawerStatus: false });
  expect(after(modalAction(), { type: TRANSITION_END }, setCurrentRoute('Cart'))).toEqual({
    isTransitioning: false,
    drawerStatus: false,
    currentRoute: 'Cart',
  });
});

test('a theme is shown even when the device cannot keep it', () => {
  jest.spyOn(deviceStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  expect(after(setTheme('dark')()).theme).toBe('dark');
});

test.each([
  ['of an update', { label: 'v7' }, 'v7'],
  ['of the script that the app was built with, which has none', undefined, undefined],
])('the state holds the label %s', async (_, update, label) => {
  jest.spyOn(updates, 'getMetadata').mockResolvedValueOnce(update);
  expect(after(await setCodePushBundleVersion()()).codepushBundleVersion).toBe(label);
});

test('the open date picker is known by its field', () => {
  const read = (toggle: AppState['ui']['toggle']) => getCalendarStatus({ ui: { toggle } } as AppState);
  expect(read({ 'datePicker:SHOW.startDate': false, 'datePicker:endDate': true })).toEqual({
    isCalendarOpen: true,
    isStartDateActive: false,
    isEndDateActive: true,
    currentStartFieldKey: undefined,
    currentEndFieldKey: 'endDate',
  });
  expect(read({})).toMatchObject({ isCalendarOpen: undefined, isStartDateActive: false });
});

test('routes are found in a tree of navigators, the nearer ones first', () => {
  const tree: RouteRecord = {
    index: 1,
    routes: [
      { routeName: 'Stack', key: 's', index: 0, routes: [{ routeName: 'Orders', key: 'o1' }] },
      { routeName: 'Tabs', key: 't', index: 1, routes: [{ routeName: 'Home' }, { routeName: 'Cart', key: 'c' }] },
      { routeName: 'Orders', key: 'o2' },
    ],
  };
  expect(['Orders', 'Cart', 'None'].map((name) => getStateIndexPath(tree, name))).toEqual([[2], [1, 1], undefined]);
  expect([isSceneActiveByName(tree, 'Cart'), isSceneActiveByKey(tree, 'o1')]).toEqual([true, false]);
  expect(['Stack', 'Tabs', 'None'].map((name) => isStackAtRoot(tree, name))).toEqual([true, false, false]);
});

test('the current route is the innermost active one, and there is none without navigators', () => {
  const opened: unknown[] = [];
  const tabs = { routes: [{ name: 'Account' }, { name: 'Home', key: 'h', params: { a: 1 } }] };
  const state = { index: 0, routes: [{ name: 'Main', state: tabs }, { name: 'Modal' }] };

  NavigationService.navigate('Cart');
  expect(NavigationService.getCurrentRoute()).toBeNull();

  NavigationService.attach({ state, navigate: (...call) => opened.push(call) });
  expect(NavigationService.getCurrentRoute()).toEqual({ routeName: 'Home', key: 'h', params: { a: 1 } });
  NavigationService.dispatch(navigate('Orders', { b: 2 }));
  expect(opened).toEqual([['Orders', { b: 2 }]]);

  NavigationService.attach(undefined);
  expect(NavigationService.getCurrentRoute()).toBeNull();
});
