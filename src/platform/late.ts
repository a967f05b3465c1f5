/**
 * Code that the first screen does not need, named by the import that brings it:
 *
 *     const seatMapCode = late(() => import('./SeatMap'));
 *
 * A component inside a `Suspense` takes it with `use(seatMapCode())`, anything else with `await`. The first call fetches
 * it: in a browser as a script of its own, so make that call before somebody waits for it; a phone has it already. It is
 * worth it where a large library stands behind. All other modules run at their first use anyway.
 */
export const late = <Code>(load: () => Promise<Code>): (() => Promise<Code>) => {
  let loading: Promise<Code> | undefined;
  return () => (loading ??= readyForUse(keepTrying(load)));
};

/** Without this mark, `use` takes even code that is there for missing, and React waits 300 ms before it draws again. */
const readyForUse = <Code>(arrival: Promise<Code>): Promise<Code> => {
  void arrival.then((value) => Object.assign(arrival, { status: 'fulfilled', value }));
  return arrival;
};

/** A script that does not arrive must not take the screen down: the network may be back in a moment. */
const keepTrying = async <Code>(load: () => Promise<Code>): Promise<Code> => {
  for (;;)
    try {
      return await load();
    } catch (reason) {
      console.error('Late code has not arrived', reason);
      await new Promise((resolve) => setTimeout(resolve, 1000));
    }
};
