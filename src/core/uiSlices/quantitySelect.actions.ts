import { createAction } from '@/core/actionKit';
import { CHANGE_QUANTITY, RESET_QUANTITY } from './uiSlices.constants';

/** Sets the count of one quantity picker. */
export const changeQuantity = createAction(CHANGE_QUANTITY, (payload: { id: string; newCount: number }) => payload);

/** Sets the counts of the pickers that are named; the others keep theirs. */
export const resetQuantity = createAction(RESET_QUANTITY, (payload: Readonly<Record<string, number>>) => payload);
