import { createConstants } from '@/core/actionKit';

export const { TOGGLE_FEATURES } = createConstants('TOGGLE_FEATURES');
