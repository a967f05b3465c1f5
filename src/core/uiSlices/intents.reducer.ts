import { combineReducers } from 'redux';
import { type ActionOf, handleActions } from '@/core/actionKit';
import type { focusIntent } from './intents.actions';
import { UI_INTENT_FOCUS } from './uiSlices.constants';

declare module '@/core/store/state' {
  interface UiState {
    /** `focus` names the element that should take the focus; it takes it and clears the name. */
    intents: { focus: string | null };
  }
}

export const focusReducer = handleActions<string | null, ActionOf<typeof focusIntent>>(
  { [UI_INTENT_FOCUS]: { next: (_, { payload: target }) => target ?? null } },
  null,
);

export const intentsReducer = combineReducers({ focus: focusReducer });
