/**
 * The same function, memoized by the record that it is given: readers see no change while the record stays the
 * same. Results go with their records.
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
