/** What requests and responses are made of. `undefined` members are left out of the text. */
export type Json = string | number | boolean | null | undefined | readonly Json[] | JsonRecord;
export interface JsonRecord {
  readonly [name: string]: Json;
}

export const isRecord = (value: unknown): value is JsonRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The value at a path such as "ResultsDirectives.Aggregate.@Level"; a list stands for its first entry on the way. */
export const at = (value: Json, path: string): Json =>
  path.split('.').reduce<Json>((held, name) => {
    const [record] = list(held);
    return isRecord(record) ? record[name] : undefined;
  }, value);

/** Requests send some lists of one as the bare entry. */
export const list = (value: Json): readonly Json[] => {
  if (Array.isArray(value)) return value;
  return value === undefined || value === null ? [] : [value as Json];
};

export const textAt = (value: Json, path: string): string => {
  const found = at(value, path);
  return found === undefined || found === null || typeof found === 'object' ? '' : String(found);
};

/** Not a number when nothing stands there. */
export const numberAt = (value: Json, path: string): number => parseFloat(textAt(value, path));

/** Lays one record over another, level by level; lists and plain values are replaced. */
export const merge = (below: unknown, above: Json): Json => {
  if (!isRecord(below) || !isRecord(above)) return above;
  const names = [...new Set([...Object.keys(below), ...Object.keys(above)])];
  return Object.fromEntries(names.map((name) => [name, name in above ? merge(below[name], above[name]) : below[name]]));
};
