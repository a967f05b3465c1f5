import {
  useDispatch as useReduxDispatch,
  useSelector as useReduxSelector,
  useStore as useReduxStore,
} from 'react-redux';
import type { AppState } from './state';
import type { Store } from './storeHolder';

/** The hooks of `react-redux`, knowing this app's state and what its `dispatch` takes. */
export const useSelector = useReduxSelector.withTypes<AppState>();
export const useDispatch = useReduxDispatch.withTypes<Store['dispatch']>();
export const useStore = useReduxStore.withTypes<Store>();
