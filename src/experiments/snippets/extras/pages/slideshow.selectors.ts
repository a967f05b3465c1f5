import type { AppState, UiState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';

export const getSlideshow = (state?: Partial<AppState>): Partial<UiState['slideshow']> =>
  state?.ui?.slideshow ?? EMPTY_RECORD;

export const getCurrentSlideshowIndex = (state: AppState) => getSlideshow(state).currentIndex;
