import { createAction } from '@/core/actionKit';
import { MANUALLY_SELECT_INDEX, NEXT_SLIDESHOW_CLICK, PREV_SLIDESHOW_CLICK } from './slideshow.constants';

/** Takes the index of the last slide, to which the first one steps back. */
export const prevClickHandler = createAction(PREV_SLIDESHOW_CLICK, (last: number) => last);

/** Takes the index of the last slide, after which the first one comes. */
export const nextClickHandler = createAction(NEXT_SLIDESHOW_CLICK, (last: number) => last);

export const selectPhoto = createAction(MANUALLY_SELECT_INDEX, (index: number) => index);
