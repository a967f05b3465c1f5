import { createAction } from '@/core/actionKit';
import { CHANGE_QUANTITY, RESET_QUANTITY } from './uiSlices.constants';

/** Sets the count of one quantity picker. */
export const changeQuantity = createAction<{ id: string; newCount: number }>(CHANGE_QUANTITY);

/** Sets the counts of the pickers that are named; the others keep theirs. */
export const resetQuantity = createAction<Readonly<Record<string, number>>>(RESET_QUANTITY);
