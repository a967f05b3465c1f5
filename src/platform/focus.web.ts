import type { ColorValue, FocusEvent, View, ViewStyle } from 'react-native';

export const isKeyboardFocus = (event: FocusEvent): boolean =>
  (event.target as unknown as Element).matches(':focus-visible');

export const moveFocus = (view: View | null): void => {
  const element = view as unknown as HTMLElement | null;
  if (element && !element.contains(document.activeElement)) element.focus({ preventScroll: true });
};

export const keepFocus = (): (() => void) => {
  const element = document.activeElement;
  return () => {
    if (element instanceof HTMLElement && document.activeElement === document.body)
      element.focus({ preventScroll: true });
  };
};

export const textFocusRing = (color: ColorValue): ViewStyle | undefined => ({
  outlineColor: color,
  outlineStyle: 'solid',
  outlineWidth: 2,
  outlineOffset: 2,
});
