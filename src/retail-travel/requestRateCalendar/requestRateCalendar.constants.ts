import { createConstants } from '@/core/actionKit';

export { LOAD_STATES as STATUS } from '@/retail-travel/lists/search.fetchStates';

export const CONSTANTS = createConstants('GET_RATE_CALENDAR');
