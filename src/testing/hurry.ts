/** For tests: in the rest of the file, what waits for a second gets on after 10 ms. The sandbox keeps its own time. */
export const hurry = (): void => {
  const { setTimeout } = globalThis;
  const soon = (run: () => void, ms = 0) => setTimeout(run, ms / 100);
  globalThis.setTimeout = Object.assign(soon, setTimeout);
};
