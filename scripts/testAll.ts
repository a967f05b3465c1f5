/** `npm test`: everything that must hold before a change is taken in. */
import { readdir, readFile } from 'node:fs/promises';
import { availableParallelism, totalmem } from 'node:os';
import { join } from 'node:path';
import { inLanes } from './inLanes';
import { buildFolder, type Outcome, run } from './process';
import { sandboxValues } from './sandboxValues';

interface Step {
  name: string;
  take: () => Promise<Outcome>;
}

const strayOrigin = 'http://sandbox.invalid';

const production = {
  ...sandboxValues(strayOrigin),
  EXPO_NO_DOTENV: '1',
  EXPO_PUBLIC_ENV: 'production',
  EXPO_PUBLIC_ANALYTICS_HOST: 'collector.example.com',
  EXPO_PUBLIC_BASE_DOMAIN: 'example.com',
  EXPO_PUBLIC_SERVICE_DOMAIN: 'example.net',
  EXPO_PUBLIC_PROFILE_SERVICE_USER: 'app',
  EXPO_PUBLIC_PROFILE_SERVICE_PASSWORD: 'none',
  EXPO_PUBLIC_REVIEWS_API_HOST: 'reviews.example.com',
  EXPO_PUBLIC_REVIEWS_PASS_KEY: 'none',
  EXPO_PUBLIC_ORDER_HELP_PHONE_NUMBER: 'none',
  EXPO_PUBLIC_ORDER_HELP_INTL_PHONE_NUMBER: 'none',
};

const builds = async (): Promise<Outcome> => {
  // Never `dist/`: what lies there may be on its way to the store.
  const folder = buildFolder('test');
  const outcome = await run('tsx', ['scripts/build.ts', folder], production);
  if (!outcome.passed) return outcome;
  const files = await readdir(folder, { recursive: true });
  const scripts = files.filter((file) => /\.(js|hbc)$/.test(file));
  const texts = await Promise.all(scripts.map((file) => readFile(join(folder, file))));
  const faults = [
    ...(scripts.length < 3 ? [`Three bundles were wanted, these came: ${scripts.join(', ')}`] : []),
    ...scripts
      .filter((_, i) => texts[i]?.includes(strayOrigin))
      .map((file) => `${file} would send shoppers to the sandbox.`),
  ];
  return { ...outcome, passed: faults.length === 0, output: faults.join('\n') };
};

/** Dates are the city's, wherever the phone is. All tests run far abroad, those of dates in other zones, too. */
const datesIn = (zone: string): Step => ({
  name: `dates in ${zone}`,
  take: () => run('jest', ['src/core/dates', 'src/shop/search', 'src/ui/dates'], { TZ: zone }),
});

const besideEachOther: readonly Step[] = [
  { name: 'builds for production', take: builds },
  { name: 'unit tests', take: () => run('jest', []) },
  { name: 'types', take: () => run('npm', ['run', 'types']) },
  { name: 'lint', take: () => run('npm', ['run', 'lint']) },
  datesIn('America/Los_Angeles'),
  datesIn('Europe/Berlin'),
];

/** Last and alone: what a shopper waits for must not wait for a compiler. */
const journeys: Step = { name: 'journeys', take: () => run('tsx', ['e2e/run.ts']) };

/** Jest and the journeys count their tests; any other step is one. A step that failed counts at least one failure. */
const countOf = ({ passed, output }: Outcome) => {
  const [counts = ''] = /^(Tests|Journeys): .*$/m.exec(output) ?? [];
  const count = (word: string) => Number(new RegExp(`(\\d+) ${word}`).exec(counts)?.[1] ?? 0);
  if (passed) return { passed: count('passed') || 1, failed: 0 };
  return { passed: count('passed'), failed: count('failed') || 1 };
};

/** Jest lists each test that has passed, and each failure again in a summary. */
const withoutRepetition = (output: string) =>
  output.replace(/^PASS .*\n/gm, '').replace(/^Summary of all failing tests\n[^]*?\n(?=Test Suites: )/m, '');

const main = async () => {
  const begun = Date.now();
  const total = { passed: 0, failed: 0 };
  const lines: string[] = [];

  const take = async ({ name, take: work }: Step) => {
    const outcome = await work();
    const { passed, failed } = countOf(outcome);
    total.passed += passed;
    total.failed += failed;
    const line = `${outcome.passed ? '✓' : '✗'} ${name}: ${passed} passed, ${failed} failed (${outcome.seconds.toFixed(0)} s)`;
    lines.push(line);
    console.log(outcome.passed ? line : `\n${line}\n\n${withoutRepetition(outcome.output).trim()}\n`);
  };

  // The builds alone take 2 GB.
  const hasRoomForTwo = availableParallelism() >= 4 && totalmem() > 7e9;
  await inLanes(hasRoomForTwo ? 2 : 1, besideEachOther, take);
  await take(journeys);

  if (total.failed > 0) console.log(`\n${lines.join('\n')}`);
  console.log(`\n${((Date.now() - begun) / 1000).toFixed(0)} s`);
  console.log(`${total.passed} passed, ${total.failed} failed`);
  process.exitCode = total.failed > 0 ? 1 : 0;
};

void main();
