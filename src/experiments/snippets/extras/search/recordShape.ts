import { type KeyOptions, transformObjectFromApi } from '@/api/records/recordShape';

type Attributes<Source> = { [Key in keyof Source as Key extends `@${infer Name}` ? Name : never]: Source[Key] };

/** The same for each record of a list. With `preserveOriginal`, what is nested in them stays as it came. */
export function transformArrayFromApi<Source extends object>(
  records: readonly Source[],
  options: { stripAts: true; preserveOriginal: true },
): (Source & Attributes<Source>)[];
export function transformArrayFromApi(records: readonly object[], options?: KeyOptions): Record<string, unknown>[];
export function transformArrayFromApi(records: readonly object[], options: KeyOptions = {}): Record<string, unknown>[] {
  return records.map((record) => {
    const transformed = transformObjectFromApi(record, options);
    return options.preserveOriginal ? { ...transformed, ...record } : transformed;
  });
}
