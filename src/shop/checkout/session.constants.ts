import { createConstants } from '@/core/actionKit';

export const { RESET_SESSION } = createConstants('RESET_SESSION');
