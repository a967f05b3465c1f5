import {
  createNavigationContainerRef,
  NavigationContainer,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { findDestination, type Level, type RouteTree } from '../destination';
import type { MountedNavigators } from '../NavigationService';
import { activeChild, type NavigatorState } from '../navigatorState';
import { openRoute } from './navigator';
import { type NavigatorComponent, type SharedProps, SharedPropsContext } from './routes';

/** A route with what it is opened with. */
export interface Visit {
  readonly routeName: string;
  readonly params?: object;
}

/**
 * Renders the navigators; `onMount` gets them, `onChange` is called each time that they have moved. They begin with the
 * route `opensWith` alone, or else where each of them begins.
 */
export function createContainer(Root: NavigatorComponent) {
  const ref = createNavigationContainerRef<ParamListBase>();
  const container: MountedNavigators = {
    get state() {
      return ref.isReady() ? ref.getRootState() : undefined;
    },
    navigate(routeName, params) {
      if (container.state) openRoute(levelsInFront(container.state, Root), ref.dispatch, routeName, params);
    },
  };
  return function Navigators({
    screenProps,
    opensWith,
    onMount,
    onChange,
  }: {
    screenProps: SharedProps;
    opensWith?: Visit;
    onMount?: (container: MountedNavigators) => void;
    onChange?: (state: NavigatorState | undefined) => void;
  }): ReactNode {
    // Also after a change to the code, which the screens outlive: `ref` and `container` are new then.
    useEffect(() => void onMount?.(container), [onMount]);
    return (
      <SharedPropsContext value={screenProps}>
        <NavigationContainer
          ref={ref}
          initialState={opensWith && stateWith(Root, opensWith)}
          documentTitle={{ enabled: false }}
          onStateChange={onChange}
        >
          <Root />
        </NavigationContainer>
      </SharedPropsContext>
    );
  };
}

/** The navigators around the route in front, the innermost first. */
function levelsInFront(state: NavigatorState, tree: RouteTree = {}): Level[] {
  const active = activeChild(state);
  const inner = active?.state ? levelsInFront(active.state, tree.routes?.[active.name]) : [];
  return state.key ? [...inner, { ...tree, key: state.key }] : inner;
}

/** The state in which a route is the only one of its navigator. */
function stateWith(root: RouteTree, { routeName, params }: Visit): PartialState<NavigationState> {
  const { path } = findDestination([{ ...root, key: 'root' }], routeName) ?? {};
  if (!path) throw new Error(`There is no route "${routeName}".`);
  const around = path.slice(0, -1);
  return around.reduceRight<PartialState<NavigationState>>((state, name) => ({ routes: [{ name, state }] }), {
    routes: [{ name: routeName, params }],
  });
}
