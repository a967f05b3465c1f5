/** The name of an export, or a pair: the name under which snippets know it, and its own. */
type Entry<Module> = (keyof Module & string) | readonly [known: string, own: keyof Module & string];

/** The module is given as a function, so that it runs when something of it is first used. */
export const from = <Module extends object>(module: () => Module, entries: readonly Entry<Module>[]) =>
  entries.map((entry) => {
    const [known, own]: readonly [string, keyof Module] = typeof entry === 'string' ? [entry, entry] : entry;
    return { known, read: (): unknown => module()[own] };
  });

/** One record of all these names. Setting one changes nothing and throws nothing, so that no snippet breaks another. */
export const createIndex = (...sources: readonly ReturnType<typeof from>[]): Readonly<Record<string, unknown>> => {
  const index: Record<string, unknown> = Object.create(null);
  for (const { known, read } of sources.flat())
    Object.defineProperty(index, known, { enumerable: true, get: read, set: () => undefined });
  return Object.freeze(index);
};
