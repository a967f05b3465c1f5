import type { FocusEvent, View } from 'react-native';

// Links and bare inputs show the same ring as every control, in place of the browser's own. Styles of their own count more.
const ring = document.createElement('style');
ring.textContent = `
  :where(:focus-visible) { outline: 2px solid currentColor; outline-offset: 2px }
  /* What scrolls takes the focus by itself, and its content would cover an outline. */
  div:not([tabindex]):focus-visible { border: 2px solid; outline: none }
`;
document.head.append(ring);

/** Views have no colour of their own, and take over that of the page. */
export const colorFocusRing = (color: string): (() => void) => {
  const { style } = document.documentElement;
  const before = style.color;
  style.color = color;
  return () => {
    style.color = before;
  };
};

export const isKeyboardFocus = (event: FocusEvent): boolean =>
  (event.target as unknown as Element).matches(':focus-visible');

export const moveFocus = (view: View | null): void => {
  const element = view as unknown as HTMLElement | null;
  if (element && !element.contains(document.activeElement)) element.focus({ preventScroll: true });
};

export const keepFocus = (): (() => void) => {
  const element = document.activeElement;
  return () => {
    const now = document.activeElement;
    // What has just been hidden or covered keeps the focus until the next frame.
    const isLost = now === document.body || now?.checkVisibility() === false || now?.closest('[inert]') !== null;
    if (isLost && element instanceof HTMLElement) element.focus({ preventScroll: true });
  };
};
