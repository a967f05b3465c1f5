import { AccessibilityInfo, type FocusEvent, type View } from 'react-native';

/** Whether a control was focused by a key, not by a touch: on a phone nothing else focuses a control. */
export const isKeyboardFocus = (_event: FocusEvent): boolean => true;

/** Colours the focus ring of what has no colour of its own, until the returned function is called. Phones render theirs. */
export const colorFocusRing =
  (_color: string): (() => void) =>
  () =>
    undefined;

/**
 * Takes a screen reader, or in a browser the keyboard too, to a view; not when it is inside already. Give the view
 * `collapsable={false}`, unless it is animated or can be seen: phones leave out what only holds others.
 */
export const moveFocus = (view: View | null): void => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
};

/**
 * Keeps where the focus is. The returned function takes it back there as soon as that place is neither covered nor disabled,
 * or to the title if it is gone. A phone's screen reader does so itself.
 */
export const keepFocus = (): (() => void) => () => undefined;

/** Takes a focus that would be lost to the title of the screen in front; a phone's screen reader goes there itself. */
export const focusTitle = (): void => undefined;
