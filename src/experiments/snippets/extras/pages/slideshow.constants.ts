import { createConstants } from '@/core/actionKit';

export const { PREV_SLIDESHOW_CLICK, NEXT_SLIDESHOW_CLICK, MANUALLY_SELECT_INDEX } = createConstants(
  'PREV_SLIDESHOW_CLICK',
  'NEXT_SLIDESHOW_CLICK',
  'MANUALLY_SELECT_INDEX',
);
