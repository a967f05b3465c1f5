import { combineReducers } from 'redux';
import { type ActionOf, handleAction } from '@/core/actionKit';
import type { focusIntent } from './intents.actions';
import { UI_INTENT_FOCUS } from './uiSlices.constants';

declare module '@/core/store/state' {
  interface UiState {
    /** `focus` names the element that should take the focus; it takes it and clears the name. */
    intents: { focus: string | null };
  }
}

export const focusReducer = handleAction<string | null>(
  UI_INTENT_FOCUS,
  { next: (_, { payload: target }: ActionOf<typeof focusIntent>) => target ?? null },
  null,
);

export const intentsReducer = combineReducers({ focus: focusReducer });
