import { createAction } from '@/core/actionKit';
import { UI_INTENT_FOCUS } from './uiSlices.constants';

/** Asks the element with this name to take the focus; without a name, takes the request back. */
export const focusIntent = createAction(UI_INTENT_FOCUS, (target?: string) => target);
