/** What a record holds under some keys, in their order. A record among the names stands for all of its keys. */
export const pickKeys = <Value>(
  record: Readonly<Record<string, Value>>,
  ...names: readonly (string | number | object)[]
): Record<string, Value> => {
  const picked: Record<string, Value> = {};
  for (const key of names.flatMap((name) => (typeof name === 'object' ? Object.keys(name) : [String(name)]))) {
    const value = record[key];
    if (value !== undefined && Object.hasOwn(record, key)) picked[key] = value;
  }
  return picked;
};
