/** Whether two lists hold the same objects in the same order: for selectors whose result is then the old list. */
export const haveSameMembers = (a: readonly unknown[], b: readonly unknown[]): boolean =>
  a.length === b.length && a.every((member, i) => member === b[i]);
