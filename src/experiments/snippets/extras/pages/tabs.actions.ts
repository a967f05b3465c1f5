import { createAction } from '@/core/actionKit';
import { SELECT_TAB } from './tabs.constants';

export const selectTab = createAction<string>(SELECT_TAB);
