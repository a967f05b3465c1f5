/**
 * The same function, working out its answer to each record once, so that readers see no change while the record stays
 * the same. The answers go with their records.
 */
export const oncePerRecord = <Source extends object, Answer>(
  answerTo: (record: Source) => Answer,
): ((record: Source) => Answer) => {
  const answers = new WeakMap<Source, { answer: Answer }>();

  return (record) => {
    const held = answers.get(record) ?? { answer: answerTo(record) };
    answers.set(record, held);
    return held.answer;
  };
};
