/**
 * The same function, working out its answer to each argument once. Selectors that give a function use it, so that what
 * is drawn from an answer stays the same object. `keyOf` tells arguments apart that are records made for the call.
 */
export const rememberEach = <Argument, Answer>(
  answerTo: (argument: Argument) => Answer,
  keyOf: (argument: Argument) => unknown = (argument) => argument,
): ((argument: Argument) => Answer) => {
  const answers = new Map<unknown, { answer: Answer }>();

  return (argument) => {
    const key = keyOf(argument);
    const held = answers.get(key) ?? { answer: answerTo(argument) };
    answers.set(key, held);
    return held.answer;
  };
};
