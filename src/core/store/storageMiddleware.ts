import { STORAGE_LOAD, STORAGE_SAVE } from '../persistence/notices';
import type { StorageEngine } from '../persistence/storageEngine';
import { isObject } from '../util/isRecord';
import type { Middleware } from './middleware';

/**
 * Has the state saved after each action whose type counts, once the reducers have run. A save that fails, or gives way to
 * a later one, is dropped: the engine has logged what there is to say. The notice of a save requests none.
 *
 * Nothing is saved before the saved state is in the store. A slow storage would else lose what it holds to the state of a
 * start that has not seen it yet, and one that refuses to be read would lose it for a passing fault.
 */
export const storageMiddleware =
  (engine: StorageEngine, isSaved: (type: string) => boolean): Middleware =>
  ({ dispatch, getState }) => {
    const announce = () => void dispatch({ type: STORAGE_SAVE });
    let isLoaded = false;

    return (next) => (action) => {
      const result = next(action);
      if (!isAction(action)) return result;
      isLoaded ||= action.type === STORAGE_LOAD;
      const state = getState();
      if (isLoaded && action.type !== STORAGE_SAVE && isSaved(action.type) && isObject(state))
        engine.save(state).then(announce, dropped);
      return result;
    };
  };

const dropped = () => undefined;

const isAction = (value: unknown): value is { type: string } => isObject(value) && typeof value.type === 'string';
