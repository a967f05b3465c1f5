import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('CHANGE_CONNECTION_STATUS');

export const STATUS = createConstants('NONE', 'UNKNOWN', 'NOT_CONNECTED', 'CONNECTED', '2g', '3g', '4g');

/** The kinds of connection that the phone reports. */
export const TYPES = { NONE: 'none', WIFI: 'wifi', CELLULAR: 'cellular' } as const;
