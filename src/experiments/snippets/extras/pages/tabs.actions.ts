import { createAction } from '@/core/actionKit';
import { SELECT_TAB } from './tabs.constants';

export const selectTab = createAction(SELECT_TAB, (tab: string) => tab);
