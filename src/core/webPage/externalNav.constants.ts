import { createConstants } from '@/core/actionKit';

export const { EXTERNAL_NAVIGATE } = createConstants('EXTERNAL_NAVIGATE');
