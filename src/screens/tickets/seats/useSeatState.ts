import { useSelector, useStore } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';

/**
 * The app's state, for selectors over the seats that can be had. A tap on one dispatches some ten actions in a row: called while
 * rendering, these selectors run once for all of them.
 */
export const useSeatState = (): AppState => {
  useSelector((state) => state.browse);
  return useStore().getState();
};
