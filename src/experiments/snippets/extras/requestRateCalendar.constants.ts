import { createConstants } from '@/core/actionKit';

export { LOAD_STATES as STATUS } from '@/api/search.fetchStates';

export const CONSTANTS = createConstants('GET_RATE_CALENDAR');
