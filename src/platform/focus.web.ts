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

export const keepFocus = () => {
  const element = document.activeElement;
  // What has just been covered would keep it until the next frame, and a second press on the return key come through.
  if (element instanceof HTMLElement && element.closest('[inert]')) element.blur();
  const giveBack = () => {
    if (!(element instanceof HTMLElement) || !isLost()) return;
    const obstacle = element.closest('[inert], :disabled');
    if (obstacle) {
      whenFree(obstacle, giveBack);
      return;
    }
    element.focus({ preventScroll: true });
    focusTitle();
  };
  return giveBack;
};

let wasUsed = false;
for (const event of ['keydown', 'click'])
  document.addEventListener(event, () => (wasUsed = true), { capture: true, once: true });

export const focusTitle = (): void => {
  // Whatever else takes the focus comes first.
  setTimeout(() => {
    // A page that has just been loaded is read out by itself, and keyboards begin at its top.
    if (!wasUsed || !isLost()) return;
    const title = Array.from(document.querySelectorAll('h1')).find(isReachable);
    if (!title) return;
    title.tabIndex = -1;
    // A press on some titles leads back. The return key may still be held down, or pressed twice.
    title.onkeydown = (event) => {
      if (event.key === 'Enter') event.stopPropagation();
    };
    title.focus({ preventScroll: true });
    fallback = title;
  }, 0);
};

/** The title that took a lost focus last. Whoever can give the focus back to its own place still does. */
let fallback: Element | undefined;

const isReachable = (element: Element) => element.checkVisibility() && !element.closest('[inert], [aria-hidden=true]');

/** What has just been hidden or covered keeps the focus until the next frame. */
const isLost = () => {
  const now = document.activeElement;
  return !now || now === document.body || now === fallback || !isReachable(now);
};

/** What is covered or disabled takes no focus: work that is under way does that to the buttons which began it. */
const whenFree = (element: Element, run: () => void) => {
  const observer = new MutationObserver(() => {
    observer.disconnect();
    run();
  });
  observer.observe(element, { attributeFilter: ['inert', 'disabled'] });
};
