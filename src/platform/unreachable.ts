/** For a view that is covered: meanwhile screen readers (by the first) and a browser's keyboard reach nothing in it. */
export const unreachable = { 'aria-hidden': true, inert: true } as const;
