import { applyMiddleware, legacy_createStore, type StoreCreator } from 'redux';
import type { Action, Dispatch, Reducer } from '../actionKit';
import { fetch } from '../fetch';
import { STORAGE_LOAD } from '../persistence/notices';
import type { StorageEngine } from '../persistence/storageEngine';
import { MILLIS_IN } from '../util/time';
import { timeout } from '../util/timing';
import { injectMiddleware } from './injectMiddleware';
import type { Middleware } from './middleware';
import { promiseMiddleware } from './promiseMiddleware';
import { settleStorageLoad } from './storageLoaded';
import { storageMiddleware } from './storageMiddleware';
import type { Store } from './storeHolder';

interface Options<State, Result> {
  /** Where the state is kept between starts. Without one nothing is saved or loaded. */
  storageEngine?: StorageEngine;
  /** Types of actions after which nothing is saved. */
  storageBlacklistSaves?: readonly string[];
  /** When there are any, only actions of these types lead to a save, and the blacklist does not count. */
  storageWhitelistSaves?: readonly string[];
  initialState?: State;
  appReducer?: Reducer<State>;
  /** Given to function actions beside `dispatch`, `getState` and `fetch`. */
  platformDeps?: Readonly<Record<string, unknown>>;
  /** Stages that come before all others. */
  platformMiddleware?: readonly Middleware[];
  onStoreReady?: (store: Store<State>) => Result;
  createStoreOverride?: StoreCreator;
}

/**
 * Makes a store whose `dispatch` takes actions, functions, promises and actions with a promise as payload. It is usable
 * before this returns; the saved state arrives later, as an action.
 */
export function configureStore<State>(
  options?: Options<State, Store<State>> & { onStoreReady?: undefined },
): Promise<Store<State>>;
export function configureStore<State, Result>(
  options: Options<State, Result> & { onStoreReady: (store: Store<State>) => Result },
): Promise<Result>;
export async function configureStore({
  storageEngine,
  storageBlacklistSaves = [],
  storageWhitelistSaves = [],
  initialState,
  appReducer = (state) => state,
  platformDeps,
  platformMiddleware = [],
  onStoreReady,
  createStoreOverride: createStore = legacy_createStore,
}: Options<unknown, unknown> = {}): Promise<unknown> {
  const unsaved = new Set(storageBlacklistSaves);
  const saved = new Set(storageWhitelistSaves);
  const isSaved = (type: string) => (saved.size > 0 ? saved.has(type) : !unsaved.has(type));

  const saveNow = () => timeout(Promise.resolve(storageEngine?.saveNow?.()), LONGEST_SAVE);
  const stages = [...platformMiddleware, injectMiddleware({ ...platformDeps, fetch, saveNow }), promiseMiddleware];
  if (storageEngine) stages.push(storageMiddleware(storageEngine, isSaved));

  const store: Store<unknown> = createStore(appReducer, initialState, applyMiddleware<Dispatch>(...stages));
  void loadState(store, storageEngine);
  return onStoreReady ? onStoreReady(store) : store;
}

/** So long a payment waits for a storage that hangs. */
const LONGEST_SAVE = 2 * MILLIS_IN.s;

const loadState = async (store: { dispatch: Dispatch }, engine?: StorageEngine) => {
  try {
    // The engine has logged why a load failed; the app then runs on with the state that it has.
    const payload = await engine?.load().catch(() => undefined);
    if (payload) store.dispatch<Action>({ type: STORAGE_LOAD, payload });
  } finally {
    settleStorageLoad();
  }
};
