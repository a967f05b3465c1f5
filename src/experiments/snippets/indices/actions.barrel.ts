/** The actions that snippets can dispatch, by their names. Empty until the index is built. */
export const actionCreators: Readonly<Record<string, unknown>> = Object.freeze(Object.create(null));
