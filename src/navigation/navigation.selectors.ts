import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { toggleDatePickerSel, toggleSel } from '@/core/uiSlices/simpleToggle.selectors';
import type { RouteRecord } from './NavigationService';

/** @public */
export const transitionState = (state: AppState) => state.transition;

export const getTheme = (state: AppState) => state.transition.theme;

export const getCodePushBundleVersion = (state: AppState) => state.transition.codepushBundleVersion;

export const getCurrentRoute = (state: AppState) => state.transition.currentRoute;

/** @public */
export const getDrawerStatus = (state: AppState) => state.transition.drawerStatus;

const DATE_PICKER = toggleDatePickerSel('').key;

/** Which date picker is open, told by the key of the date field that it was opened for. @public */
export const getCalendarStatus = createSelector([toggleSel], (toggles) => {
  const openKey = Object.keys(toggles).findLast((key) => key.startsWith(DATE_PICKER) && toggles[key]);
  const fieldKey = openKey?.slice(DATE_PICKER.length);
  const fieldWith = (name: string) => (fieldKey?.includes(name) ? fieldKey : undefined);
  return {
    isCalendarOpen: fieldKey === undefined ? undefined : true,
    isStartDateActive: fieldWith('startDate') !== undefined,
    isEndDateActive: fieldWith('endDate') !== undefined,
    currentStartFieldKey: fieldWith('startDate'),
    currentEndFieldKey: fieldWith('endDate'),
  };
});

/** @public */
export const navigationRouteName = ({ state }: { state: RouteRecord }) => state.routeName;

/** @public */
export const navigationRouteKey = ({ state }: { state: RouteRecord }) => state.key;

/** Finds a route among the children of a navigator: -1 when it is none of them. */
type IndexFinder = (state: RouteRecord, target: string) => number;

export const stateIndexByName: IndexFinder = ({ routes = [] }, name) =>
  routes.findIndex((route) => route.routeName === name);

export const stateIndexByKey: IndexFinder = ({ routes = [] }, key) => routes.findIndex((route) => route.key === key);

/** The steps down to a route: a navigator's own children come before all that lie deeper. */
export const getStateIndexPath = (
  state: RouteRecord,
  target: string,
  findIndex: IndexFinder = stateIndexByName,
): number[] | undefined => {
  const own = findIndex(state, target);
  if (state.routes?.[own]) return [own];
  for (const [index, child] of (state.routes ?? []).entries()) {
    const path = getStateIndexPath(child, target, findIndex);
    if (path) return [index, ...path];
  }
  return undefined;
};

export const stateByIndexPath = (state: RouteRecord, path: readonly number[]) =>
  path.reduce<RouteRecord | undefined>((found, index) => found?.routes?.[index], state);

export const isActiveIndexPath = (state: RouteRecord, [first, ...rest]: readonly number[]): boolean => {
  if (first === undefined) return true;
  const child = state.routes?.[first];
  return state.index === first && child !== undefined && isActiveIndexPath(child, rest);
};

const isSceneActive = (state: RouteRecord, path: readonly number[] | undefined) =>
  path !== undefined && isActiveIndexPath(state, path);

/** @public */
export const isSceneActiveByName = (state: RouteRecord, name: string) =>
  isSceneActive(state, getStateIndexPath(state, name));

/** @public */
export const isSceneActiveByKey = (state: RouteRecord, key: string) =>
  isSceneActive(state, getStateIndexPath(state, key, stateIndexByKey));

export const isStackAtRoot = (state: RouteRecord, name: string) => {
  const path = getStateIndexPath(state, name);
  return path !== undefined && stateByIndexPath(state, path)?.index === 0;
};

/** @public */
export const isDrawerOpen = (state: RouteRecord, name: string) => !isStackAtRoot(state, name);
