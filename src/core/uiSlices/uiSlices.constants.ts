import { createConstants } from '@/core/actionKit';

export const { TOGGLE_PREVIEW, NEW_PREVIEW } = createConstants('TOGGLE_PREVIEW', 'NEW_PREVIEW');

export const { CHANGE_QUANTITY, RESET_QUANTITY } = createConstants('CHANGE_QUANTITY', 'RESET_QUANTITY');

export const { SIMPLE_TOGGLE, SIMPLE_TOGGLE_ON, SIMPLE_TOGGLE_OFF, USE_MULTIPLE_NAMES } = createConstants(
  'SIMPLE_TOGGLE',
  'SIMPLE_TOGGLE_ON',
  'SIMPLE_TOGGLE_OFF',
  'USE_MULTIPLE_NAMES',
);

export const { SELECT_TAB } = createConstants('SELECT_TAB');

export const { PREV_SLIDESHOW_CLICK, NEXT_SLIDESHOW_CLICK, MANUALLY_SELECT_INDEX } = createConstants(
  'PREV_SLIDESHOW_CLICK',
  'NEXT_SLIDESHOW_CLICK',
  'MANUALLY_SELECT_INDEX',
);
