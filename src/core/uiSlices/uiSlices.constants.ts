import { createConstants } from '@/core/actionKit';

export const { CHANGE_QUANTITY, RESET_QUANTITY } = createConstants('CHANGE_QUANTITY', 'RESET_QUANTITY');

export const { SIMPLE_TOGGLE, SIMPLE_TOGGLE_ON, SIMPLE_TOGGLE_OFF, USE_MULTIPLE_NAMES } = createConstants(
  'SIMPLE_TOGGLE',
  'SIMPLE_TOGGLE_ON',
  'SIMPLE_TOGGLE_OFF',
  'USE_MULTIPLE_NAMES',
);

export const { UI_INTENT_FOCUS } = createConstants('UI_INTENT_FOCUS');
