import { createConstants } from '@/core/actionKit';

export const { TOGGLE_PREVIEW, NEW_PREVIEW } = createConstants('TOGGLE_PREVIEW', 'NEW_PREVIEW');
