import { AccessibilityInfo, type ColorValue, type FocusEvent, type View, type ViewStyle } from 'react-native';

/** Whether a control was focused by a key, not by a touch: on a phone nothing else focuses a control. */
export const isKeyboardFocus = (_event: FocusEvent): boolean => true;

/** Takes a screen reader, or in a browser the keyboard too, to a view; not when it is inside already. */
export const moveFocus = (view: View | null): void => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
};

/** Remembers where the focus is. The returned function takes it back there; a phone's screen reader does so itself. */
export const keepFocus = (): (() => void) => () => undefined;

/** The ring around a bare text field that has the focus. On a phone the open keyboard and the caret tell it. */
export const textFocusRing = (_color: ColorValue): ViewStyle | undefined => undefined;
