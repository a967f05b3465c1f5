const handlers: (() => boolean | void)[] = [];

/** The Escape key plays the phone's back button. */
const press = (event: KeyboardEvent) => {
  if (event.key !== 'Escape') return;
  if ([...handlers].reverse().some((handler) => handler() === true)) event.preventDefault();
};

// On its way down: a text field lets no key come up again.
if (typeof window !== 'undefined') window.addEventListener('keydown', press, { capture: true });

export const onBackPress = (handler: () => boolean | void): (() => void) => {
  handlers.push(handler);
  return () => {
    const place = handlers.lastIndexOf(handler);
    if (place >= 0) handlers.splice(place, 1);
  };
};
