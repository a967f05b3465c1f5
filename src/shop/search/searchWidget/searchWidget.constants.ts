import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants(
  'SEARCHWIDGET_SAVE',
  'SEARCH_HISTORY_SAVE',
  'REMOVE_SEARCH_HISTORY',
  'LEGACY_SEARCH_ERROR',
  'ZOVORU_AIRHOTEL_REDIRECT',
  'ZOVORU_AIRHOTEL_REDIRECT_ERROR',
);

/** Why the dates of a link were not taken. */
export const DATE_ERROR_CODES: Readonly<Record<number, string>> = {
  1: 'Expired link',
  2: 'Search interval is too long',
  3: 'End date is before start date',
};
