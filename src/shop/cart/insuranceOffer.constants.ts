import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('GET_INSURANCE_OFFER', 'CLEAR_INSURANCE_OFFER');
