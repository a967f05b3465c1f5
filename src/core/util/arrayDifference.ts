/** The entries of a list that are not in the second one. */
export const arrayDifference = <Entry>(
  list: readonly Entry[] | null | undefined,
  removed: readonly Entry[] | null | undefined,
): Entry[] => {
  const gone = new Set(Array.isArray(removed) ? removed : []);
  return (list ?? []).filter((entry) => !gone.has(entry));
};
