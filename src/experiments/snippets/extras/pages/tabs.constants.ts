import { createConstants } from '@/core/actionKit';

export const { SELECT_TAB } = createConstants('SELECT_TAB');
