import type { FocusEvent } from 'react-native';

export const isKeyboardFocus = (event: FocusEvent): boolean =>
  (event.target as unknown as Element).matches(':focus-visible');
