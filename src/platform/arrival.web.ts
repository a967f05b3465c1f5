/** Browsers show a page at once. */
export const useHasArrived = (isInFront: boolean): boolean => isInFront;
