import { createConstants } from '@/core/actionKit';

export const { RESET_CONFIRMATION } = createConstants('RESET_CONFIRMATION');
