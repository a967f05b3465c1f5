/** The selectors with which snippets read the store, by their names. Empty until the index is built. */
export const selectors: Readonly<Record<string, unknown>> = Object.freeze(Object.create(null));
