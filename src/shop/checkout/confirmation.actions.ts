import { createAction } from '@/core/actionKit';
import { RESET_CONFIRMATION } from './confirmation.constants';

export const resetConfirmation = createAction(RESET_CONFIRMATION);
