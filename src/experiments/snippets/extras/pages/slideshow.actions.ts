import { createAction } from '@/core/actionKit';
import { MANUALLY_SELECT_INDEX, NEXT_SLIDESHOW_CLICK, PREV_SLIDESHOW_CLICK } from './slideshow.constants';

/** Takes the index of the last slide, to which the first one steps back. */
export const prevClickHandler = createAction<number>(PREV_SLIDESHOW_CLICK);

/** Takes the index of the last slide, after which the first one comes. */
export const nextClickHandler = createAction<number>(NEXT_SLIDESHOW_CLICK);

export const selectPhoto = createAction<number>(MANUALLY_SELECT_INDEX);
