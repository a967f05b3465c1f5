import { createConstants } from '@/core/actionKit';

export const { CURRENT_ROUTE_CHANGED, UI_INTENT_FOCUS } = createConstants('CURRENT_ROUTE_CHANGED', 'UI_INTENT_FOCUS');

export const { SET_DISPLAY_UNTIL_TIME, RESET_DISPLAY_UNTIL_TIME } = createConstants(
  'SET_DISPLAY_UNTIL_TIME',
  'RESET_DISPLAY_UNTIL_TIME',
);
