const handlers: (() => boolean | void)[] = [];

/** The Escape key plays the phone's back button. */
if (typeof window !== 'undefined')
  window.addEventListener('keydown', (event) => {
    if (event.key !== 'Escape') return;
    if ([...handlers].reverse().some((handler) => handler() === true)) event.preventDefault();
  });

export const onBackPress = (handler: () => boolean | void): (() => void) => {
  handlers.push(handler);
  return () => {
    const place = handlers.lastIndexOf(handler);
    if (place >= 0) handlers.splice(place, 1);
  };
};
