import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants(
  'SEARCHWIDGET_SAVE',
  'SEARCH_HISTORY_SAVE',
  'REMOVE_SEARCH_HISTORY',
  'LEGACY_SEARCH_ERROR',
  'ZOVORU_AIRHOTEL_REDIRECT',
  'ZOVORU_AIRHOTEL_REDIRECT_ERROR',
);
