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

export const fastest = (times: readonly number[]): number => Math.min(...times);

/** Does some work, and tells how many milliseconds it took. */
type Timed = () => number | Promise<number>;

interface Racer {
  work: Timed;
  /** How often it runs for one sample. */
  laps: number;
  best: number;
}

/** Takes one more sample, and tells whether it was clearly faster than all before. */
const hasImproved = async (racer: Racer): Promise<boolean> => {
  let total = 0;
  for (let lap = 0; lap < racer.laps; lap += 1) total += await racer.work();
  const sample = total / racer.laps;
  const isFaster = sample < 0.99 * racer.best;
  racer.best = Math.min(racer.best, sample);
  return isFaster;
};

const WARM_UP = 5;
const SETTLED = 15;
/** A busy machine never settles. */
const LONGEST_MS = 20_000;

/**
 * How many times as long as the yardstick something takes. Samples of about the same length are taken in turns until
 * neither has become faster for a while: other work on the machine slows the fastest ones least.
 */
export const timesAsLong = async (run: Timed, yardstick: Timed): Promise<number> => {
  const subject: Racer = { work: run, laps: 1, best: Infinity };
  const measure: Racer = { work: yardstick, laps: 1, best: Infinity };
  const takeTurns = async () => [await hasImproved(measure), await hasImproved(subject)].includes(true);

  for (let round = 0; round < WARM_UP; round += 1) await takeTurns();
  subject.laps = Math.max(1, Math.round(measure.best / subject.best));
  measure.laps = Math.max(1, Math.round(subject.best / measure.best));
  subject.best = Infinity;
  measure.best = Infinity;
  const end = performance.now() + LONGEST_MS;
  for (let unchanged = 0; unchanged < SETTLED && performance.now() < end;)
    unchanged = (await takeTurns()) ? 0 : unchanged + 1;
  return subject.best / measure.best;
};

export interface Comparison extends Budget {
  yardstick: () => unknown;
  run: () => unknown;
}

const shortestSampleMs = 4;

/** Milliseconds for so many calls. */
const time = async (work: () => unknown, calls: number): Promise<number> => {
  const begun = performance.now();
  for (let i = 0; i < calls; i += 1) {
    const result = work();
    if (result instanceof Promise) await result;
  }
  return performance.now() - begun;
};

/** Calls enough for the clock to tell them apart. */
const callsFor = async (work: () => unknown): Promise<number> => {
  let calls = 1;
  while ((await time(work, calls)) < shortestSampleMs) calls *= 2;
  return calls;
};

let last: Promise<void> = Promise.resolve();

/** Measures both and prints the ratio, once those before have ended. */
export const budget = (name: string, { yardstick, run, ...limits }: Comparison): void => {
  last = last.then(async () => {
    const calls = { run: await callsFor(run), yardstick: await callsFor(yardstick) };
    const batches = await timesAsLong(
      () => time(run, calls.run),
      () => time(yardstick, calls.yardstick),
    );
    report(name, (batches * calls.yardstick) / calls.run, limits);
  });
};
