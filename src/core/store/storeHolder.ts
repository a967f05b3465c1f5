import type { Store as ReduxStore } from 'redux';
import type { Action, Dispatch } from '../actionKit';
import type { AppState } from './state';

/** Redux's store, whose `dispatch` takes functions and promises too. */
export type Store<State = AppState> = { dispatch: Dispatch } & ReduxStore<State, Action>;

/**
 * The one store of the app, for those who stand outside the components. It is put here as the app starts: look at it
 * when you need it, never while a module loads.
 */
export const storeHolder: { store?: Store } = {};
