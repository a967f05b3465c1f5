/** What selectors and readers give for missing data: always the same object, so that nothing renders again for it. */
export const EMPTY_RECORD: Readonly<Record<string, never>> = Object.freeze({});
export const EMPTY_LIST: readonly never[] = Object.freeze([]);
