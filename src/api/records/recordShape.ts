import { isRecord } from '@/core/util/isRecord';

/** "@ProductId" without its "@". Other keys stay as they are. */
export const stripApiAt = (key: string): string => (key.startsWith('@') ? key.slice(1) : key);

/** "@Section" and "Section" both as "section". */
const camelizeApiKey = (key: string): string => {
  const name = stripApiAt(key);
  return name.charAt(0).toLowerCase() + name.slice(1);
};

type Bare<Key> = Key extends `@${infer Name}` ? Name : Key;
type Camel<Key> = Bare<Key> extends string ? Uncapitalize<Bare<Key>> : Key;

type Stripped<Source> = { [Key in keyof Source as Bare<Key>]: StrippedValue<Source[Key]> };
type StrippedValue<Value> = Value extends readonly unknown[] ? Value : Value extends object ? Stripped<Value> : Value;

type Camelized<Source> = { [Key in keyof Source as Camel<Key>]: CamelizedValue<Source[Key]> };
type CamelizedValue<Value> = Value extends readonly unknown[] ? Value : Value extends object ? Camelized<Value> : Value;

export interface KeyOptions {
  /** Take the "@" off attributes, and leave all else. By default keys become camel case. */
  stripAts?: boolean;
  /** Another way to convert a key. */
  transformFn?: (key: string) => string;
  /** Keep each value under its own key too. */
  preserveOriginal?: boolean;
}

/**
 * A copy of a record of the service with plain keys, in nested records too. Lists are handed on as they are, with
 * what they hold.
 */
export function transformObjectFromApi<Source extends object>(
  record: Source,
  options: { stripAts: true; preserveOriginal: true },
): Source & Stripped<Source>;
export function transformObjectFromApi<Source extends object>(
  record: Source,
  options: { stripAts: true },
): Stripped<Source>;
export function transformObjectFromApi<Source extends object>(record: Source): Camelized<Source>;
export function transformObjectFromApi(record: object, options: KeyOptions): Record<string, unknown>;
export function transformObjectFromApi(record: object, options: KeyOptions = {}): Record<string, unknown> {
  const { stripAts, transformFn = stripAts ? stripApiAt : camelizeApiKey, preserveOriginal } = options;
  const result: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(record) as [string, unknown][]) {
    const name = transformFn(key);
    const converted = isRecord(value) ? transformObjectFromApi(value, options) : value;
    if (preserveOriginal && Object.hasOwn(record, name)) {
      // "@Name" beside "Name": the element keeps its place.
      result[key] = converted;
    } else {
      result[name] = converted;
      if (preserveOriginal) result[key] = value;
    }
  }
  return result;
}
