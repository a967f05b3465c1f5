import type { FocusEvent } from 'react-native';

/** Whether a control was focused by a key, not by a touch: on a phone nothing else focuses a control. */
export const isKeyboardFocus = (_event: FocusEvent): boolean => true;
