import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants('SET_ASPECT_RATIO', 'SET_TEMP_ASSIGNED_SEATS');
