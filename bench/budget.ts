/** What something may cost, as a multiple of a yardstick that is measured beside it. */
interface Budget {
  /** What the yardstick is, as in "2.1 × reading the response's JSON". */
  of: string;
  /** Without it the ratio is only printed. */
  atMost?: number;
}

/** Prints a ratio; one that is over its budget fails the run. */
export const report = (name: string, ratio: number, { of, atMost }: Budget): void => {
  const over = atMost !== undefined && !(ratio <= atMost);
  if (over) process.exitCode = 1;
  const limit = atMost === undefined ? '' : ` (at most ${atMost})`;
  console.log(`${over ? '✗' : ' '} ${ratio.toFixed(2).padStart(6)} × ${of}${limit}: ${name}`);
};

export interface Comparison extends Budget {
  yardstick: () => unknown;
  run: () => unknown;
}

const rounds = 40;
const shortestSampleMs = 4;

/** Milliseconds that one call takes, over as many as are given. */
const time = async (work: () => unknown, calls: number): Promise<number> => {
  const begun = performance.now();
  for (let i = 0; i < calls; i += 1) {
    const result = work();
    if (result instanceof Promise) await result;
  }
  return (performance.now() - begun) / calls;
};

/** Calls enough for the clock to tell them apart; warms the code up on the way. */
const callsFor = async (work: () => unknown): Promise<number> => {
  let calls = 1;
  while ((await time(work, calls)) * calls < shortestSampleMs) calls *= 2;
  return calls;
};

export const fastest = (times: readonly number[]): number => Math.min(...times);

let last: Promise<void> = Promise.resolve();

/** Measures both in turn and prints the ratio of the fastest rounds, which other work on the machine slows least. */
export const budget = (name: string, { yardstick, run, ...limits }: Comparison): void => {
  last = last.then(async () => {
    const calls = [await callsFor(yardstick), await callsFor(run)] as const;
    const times: { yardstick: number[]; run: number[] } = { yardstick: [], run: [] };
    for (let round = 0; round < rounds; round += 1) {
      times.yardstick.push(await time(yardstick, calls[0]));
      times.run.push(await time(run, calls[1]));
    }
    report(name, fastest(times.run) / fastest(times.yardstick), limits);
  });
};
