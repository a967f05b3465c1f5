import type { AppState, UiState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';

export const getTabs = (state?: Partial<AppState>): Partial<UiState['tabs']> => state?.ui?.tabs ?? EMPTY_RECORD;

export const getSelectedTab = (state: AppState) => getTabs(state).selected;

export const getTabsThatHaveBeenSelected = (state: AppState) => getTabs(state).haveBeenSelected;
