/**
 * The same function, working out its response to each record once, so that readers see no change while the record stays
 * the same. The answers go with their records.
 */
export const oncePerRecord = <Source extends object, Response>(
  responseTo: (record: Source) => Response,
): ((record: Source) => Response) => {
  const responses = new WeakMap<Source, { response: Response }>();

  return (record) => {
    const held = responses.get(record) ?? { response: responseTo(record) };
    responses.set(record, held);
    return held.response;
  };
};
