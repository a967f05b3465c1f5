import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('SET_UPSELL_STEP');
