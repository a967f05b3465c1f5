import { useSelector, useStore } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';

/**
 * The app's state, for selectors over thousands of seats. A tap on one dispatches some ten actions in a row: called while
 * rendering, these selectors run once for all of them.
 */
export const useSeatState = (): AppState => {
  useSelector((state) => state.browse);
  useSelector((state) => state.seatMapSvg);
  return useStore().getState();
};
