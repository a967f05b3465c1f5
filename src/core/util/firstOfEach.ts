/** A list without repeats: of the entries with the same id, the first one stays. */
export const firstOfEach = <Entry>(entries: readonly Entry[], idOf: (entry: Entry) => unknown): Entry[] => {
  const seen = new Set<unknown>();
  return entries.filter((entry) => {
    const id = idOf(entry);
    if (seen.has(id)) return false;
    seen.add(id);
    return true;
  });
};
