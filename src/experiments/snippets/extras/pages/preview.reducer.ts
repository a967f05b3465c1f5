import { type ActionOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { type FailureMarks, keepFailure } from '@/core/store/failures';
import type { togglePreview } from './preview.actions';
import { TOGGLE_PREVIEW } from './preview.constants';

interface PreviewState extends FailureMarks {
  components: Readonly<Record<string, boolean>>;
}

declare module '@/core/store/state' {
  interface UiState {
    preview: PreviewState;
  }
}

const logger = createLogger('orbel-reactor.preview.reducer');

export const previewReducer = handleActions<PreviewState, ActionOf<typeof togglePreview>>(
  {
    [TOGGLE_PREVIEW]: {
      start: (state, { payload }) => {
        logger.log('preview start state', state, payload);
        return state;
      },
      next: (state, { payload: key }) => {
        const components = { ...state.components, [key]: !state.components[key] };
        logger.log('preview state done', state, key);
        logger.log('PLUS', components);
        return { ...state, components };
      },
      throw: keepFailure(logger, 'preview state error'),
    },
  },
  { components: {} },
);
