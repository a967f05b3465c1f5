import { useCallback, useSyncExternalStore } from 'react';
import {
  shallowEqual,
  useDispatch as useReduxDispatch,
  useSelector as useReduxSelector,
  useStore as useReduxStore,
} from 'react-redux';
import { isRecord } from '../util/isRecord';
import type { AppState } from './state';
import type { Store } from './storeHolder';

/** Dates have no fields of their own that could be compared: they count by identity, like lists. */
const isSame = (selected: unknown, before: unknown): boolean =>
  isRecord(selected) && isRecord(before) ? shallowEqual(selected, before) : selected === before;

/**
 * What a selector reads from the app's state. A record that bundles several fields can be a new one each time: the
 * component renders again only when one of the fields has changed.
 */
export const useSelector = <Selected>(selector: (state: AppState) => Selected): Selected =>
  useReduxSelector(selector, isSame);

/** What a selector reads that looks at the clock, too: it looks again every second. Only for simple values. */
export const useTimedSelector = <Selected extends string | number | boolean>(
  selector: (state: AppState) => Selected,
): Selected => {
  const { getState, subscribe } = useStore();
  const listen = useCallback(
    (look: () => void) => {
      const timer = setInterval(look, 1000);
      const unsubscribe = subscribe(look);
      return () => {
        clearInterval(timer);
        unsubscribe();
      };
    },
    [subscribe],
  );
  return useSyncExternalStore(listen, () => selector(getState()));
};

export const useDispatch = useReduxDispatch.withTypes<Store['dispatch']>();
export const useStore = useReduxStore.withTypes<Store>();
