/** Does the work for each entry of a list, for so many of them at a time. */
export const inLanes = async <Entry>(
  lanes: number,
  entries: readonly Entry[],
  work: (entry: Entry) => Promise<void>,
): Promise<void> => {
  const waiting = entries.values();
  const lane = async () => {
    for (const entry of waiting) await work(entry);
  };
  await Promise.all(Array.from({ length: lanes }, lane));
};
