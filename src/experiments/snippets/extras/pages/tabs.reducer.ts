import { type ActionOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { type FailureMarks, keepFailure } from '@/core/store/failures';
import type { selectTab } from './tabs.actions';
import { SELECT_TAB } from './tabs.constants';

interface TabsState extends FailureMarks {
  selected?: string;
  haveBeenSelected: Readonly<Record<string, true>>;
}

declare module '@/core/store/state' {
  interface UiState {
    tabs: TabsState;
  }
}

const logger = createLogger('orbel-reactor.tabs.reducer');

export const tabsReducer = handleActions<TabsState, ActionOf<typeof selectTab>>(
  {
    [SELECT_TAB]: {
      next: (state, { payload: tab }) => ({
        ...state,
        selected: tab,
        haveBeenSelected: { ...state.haveBeenSelected, [tab]: true },
      }),
      throw: keepFailure(logger, 'selectTab state error'),
    },
  },
  { haveBeenSelected: {} },
);
