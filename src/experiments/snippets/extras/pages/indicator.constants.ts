import { createConstants } from '@/core/actionKit';

export const { SET_DISPLAY_UNTIL_TIME, RESET_DISPLAY_UNTIL_TIME } = createConstants(
  'SET_DISPLAY_UNTIL_TIME',
  'RESET_DISPLAY_UNTIL_TIME',
);
