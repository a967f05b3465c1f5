import { STORAGE_SAVE } from '../persistence/notices';
import type { StorageEngine } from '../persistence/storageEngine';
import { isObject } from '../util/isRecord';
import type { Middleware } from './middleware';

/**
 * Has the state saved after each action whose type counts, once the reducers have run. A save that fails, or gives way to
 * a later one, is dropped: the engine has logged what there is to say. The notice of a save asks for none.
 */
export const storageMiddleware =
  (engine: StorageEngine, isSaved: (type: string) => boolean): Middleware =>
  ({ dispatch, getState }) => {
    const announce = () => void dispatch({ type: STORAGE_SAVE });

    return (next) => (action) => {
      const result = next(action);
      const state = getState();
      if (isAction(action) && action.type !== STORAGE_SAVE && isSaved(action.type) && isObject(state))
        engine.save(state).then(announce, dropped);
      return result;
    };
  };

const dropped = () => undefined;

const isAction = (value: unknown): value is { type: string } => isObject(value) && typeof value.type === 'string';
