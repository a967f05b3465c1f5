import { type ActionsOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { type FailureMarks, keepFailure } from '@/core/store/failures';
import type * as actions from './slideshow.actions';
import { MANUALLY_SELECT_INDEX, NEXT_SLIDESHOW_CLICK, PREV_SLIDESHOW_CLICK } from './slideshow.constants';

interface SlideshowState extends FailureMarks {
  currentIndex: number;
}

declare module '@/core/store/state' {
  interface UiState {
    slideshow: SlideshowState;
  }
}

const failed = keepFailure(createLogger('orbel-reactor.slideshow.reducer'), 'slideshow state error');

export const slideshowReducer = handleActions<SlideshowState, ActionsOf<typeof actions>>(
  {
    [PREV_SLIDESHOW_CLICK]: {
      next: (state, { payload: last }) => ({
        ...state,
        currentIndex: state.currentIndex === 0 ? last : state.currentIndex - 1,
      }),
      throw: failed,
    },
    [NEXT_SLIDESHOW_CLICK]: {
      next: (state, { payload: last }) => ({
        ...state,
        currentIndex: state.currentIndex === last ? 0 : state.currentIndex + 1,
      }),
      throw: failed,
    },
    [MANUALLY_SELECT_INDEX]: {
      next: (state, { payload: currentIndex }) => ({ ...state, currentIndex }),
      throw: failed,
    },
  },
  { currentIndex: 0 },
);
