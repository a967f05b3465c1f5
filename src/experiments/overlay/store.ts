import { createContext } from 'react';
import { createDispatchHook, createSelectorHook, type ReactReduxContextValue } from 'react-redux';
import { applyMiddleware, combineReducers, type Dispatch, legacy_createStore, type Middleware } from 'redux';
import { type Action, type ActionsOf, handleActions, type PayloadAction } from '@/core/actionKit';
import { EMPTY_RECORD } from '@/core/util/empty';
import { isRecord } from '@/core/util/isRecord';
import {
  FILTER_EXPERIMENTS,
  type Filters,
  RECEIVE_EXPERIMENTS,
  receiveExperiments,
  REQUEST_EXPERIMENTS,
  REQUEST_UNASSIGN_EXPERIMENT,
  REQUEST_VARIANT_ACTIVATE,
} from './actions';
import { activateVariant, type OverlayConfig, requestExperiments, type Tables, unassignExperiment } from './api';

export interface OverlayState extends Tables {
  readonly config: OverlayConfig;
  readonly user: { readonly id?: string };
  readonly filters: Filters;
  readonly isLoading: boolean;
}

/**
 * The overlay shows what the service knows now, while the app goes on with the experiments of its start. So it has a store
 * of its own, and components read it by hooks of their own: the kit's widgets among them need that of the app.
 */
export const createOverlayStore = (config: OverlayConfig) =>
  legacy_createStore(
    combineReducers({
      ...reducers,
      config: (held: OverlayConfig = config) => held,
      user: (held: OverlayState['user'] = { id: config.userId }) => held,
    }),
    applyMiddleware(callService),
  );

export const OverlayContext = createContext<ReactReduxContextValue<OverlayState, Action> | null>(null);
export const useOverlaySelector = createSelectorHook(OverlayContext).withTypes<OverlayState>();
export const useOverlayDispatch = createDispatchHook(OverlayContext);

type Handled = ActionsOf<typeof import('./actions')>;

const reducers = {
  isLoading: handleActions<boolean, Handled>(
    {
      [REQUEST_EXPERIMENTS]: () => true,
      [REQUEST_VARIANT_ACTIVATE]: (isLoading, { payload }) => isLoading || payload.shouldSetIsLoading === true,
      [RECEIVE_EXPERIMENTS]: () => false,
    },
    false,
  ),
  experiments: handleActions<Tables['experiments'], Handled>(
    {
      [REQUEST_EXPERIMENTS]: () => EMPTY_RECORD,
      [RECEIVE_EXPERIMENTS]: (_, { payload }) => payload.experiments,
    },
    EMPTY_RECORD,
  ),
  variantGroups: handleActions<Tables['variantGroups'], Handled>(
    { [RECEIVE_EXPERIMENTS]: (held, { payload }) => ({ ...held, ...payload.variantGroups }) },
    EMPTY_RECORD,
  ),
  variants: handleActions<Tables['variants'], Handled>(
    { [RECEIVE_EXPERIMENTS]: (held, { payload }) => ({ ...held, ...payload.variants }) },
    EMPTY_RECORD,
  ),
  filters: handleActions<Filters, Handled>(
    {
      [FILTER_EXPERIMENTS]: (held, { payload }) => ({ ...held, ...payload }),
      [RECEIVE_EXPERIMENTS]: (held, { payload: { experiments, variants } }) => {
        const splitter = Object.values(experiments).find(({ bundleSplitter }) => bundleSplitter);
        return { ...held, bundleVariantId: splitter?.variants.find((id) => variants[id]?.active) };
      },
    },
    EMPTY_RECORD,
  ),
};

interface Request {
  readonly experimentIds?: readonly string[];
  readonly experimentId?: string;
  readonly variantId?: string;
}

type Call = (state: OverlayState, userId: string, request: Request) => Promise<Tables> | undefined;

/** The requests of the actions that need one. Each gives the experiments as they are afterwards. */
const calls: Readonly<Record<string, Call>> = {
  [REQUEST_EXPERIMENTS]: ({ config }, userId, { experimentIds }) => requestExperiments(config, userId, experimentIds),

  [REQUEST_UNASSIGN_EXPERIMENT]: ({ config, experiments }, userId, { experimentId = '' }) => {
    const link = experiments[experimentId]?.links?.find(({ rel }) => rel === 'deactivate');
    return link?.href ? unassignExperiment(config, userId, link.href, link.method) : undefined;
  },

  [REQUEST_VARIANT_ACTIVATE]: ({ config, variants }, userId, { variantId = '' }) => {
    const link = variants[variantId]?.links.find(({ rel }) => rel === 'activate');
    return link?.href ? activateVariant(config, userId, link.href, link.method) : undefined;
  },
};

const needsCall = (action: unknown): action is PayloadAction<Request> =>
  isRecord(action) && Object.hasOwn(calls, String(action.type));

/** Sends one request for each type of action at a time; another one meanwhile only reaches the reducers. */
const callService: Middleware<object, OverlayState, Dispatch<Action>> = ({ dispatch, getState }) => {
  const busy = new Set<string>();
  return (next) => (action) => {
    const reduced = next(action);
    const state = getState();
    if (!needsCall(action) || busy.has(action.type) || !state.user.id) return reduced;
    busy.add(action.type);
    Promise.resolve(calls[action.type]?.(state, state.user.id, action.payload))
      .then((tables) => tables && dispatch(receiveExperiments(tables)))
      .catch((reason: unknown) => console.error('The experiment could not be changed', reason))
      .finally(() => busy.delete(action.type));
    return reduced;
  };
};
