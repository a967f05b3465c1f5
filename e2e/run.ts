/**
 * Journeys: a shopper uses the exported app in a real browser, against the sandbox.
 *
 *     npm run e2e                  all of them
 *     npm run e2e -- start seats   those whose names contain one of these
 *     SHOW=1 npm run e2e -- start  in a window that can be watched
 *
 * A journey is a file `e2e/NAME.journey.ts` whose default export gets a `Shopper` (see `shopper.ts` for what one can
 * do). It has a browser window and a sandbox of its own, so it may change whatever it likes, and runs beside others:
 *
 *     export default async function buysTickets({ opens, presses, sees, shows, sandbox }: Shopper) {
 *       sandbox.addFault({ call: 'requestBooking', delayMs: 2000 });
 *       await opens();
 *       await presses('Shows');
 *       await sees('Paper Comet');
 *       await shows('the list of shows');
 *     }
 *
 * It fails on a timeout, on an error in the page or its console that it did not expect, and on a request that the
 * sandbox found wrong. Pictures of its steps lie in `e2e/shots/NAME/`.
 *
 * A page that is not the app (say, all widgets on one screen) is an entry `e2e/pages/NAME.tsx`, which registers a root
 * component as `src/app/index.ts` does; the shopper opens it as "/NAME.html".
 */
import { mkdir, readdir, rm } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import type { Browser } from 'playwright-core';
import { startSandbox } from '../sandbox/server';
import { addPage, exportApp } from '../scripts/exports';
import { inLanes } from '../scripts/inLanes';
import { buildFolder } from '../scripts/process';
import { launchChromium } from './chromium';
import { type Shopper, visit } from './shopper';

const ending = '.journey.ts';
const longestMs = 600_000;

const web = buildFolder('e2e');

const main = async () => {
  const wanted = process.argv.slice(2);
  const names = (await readdir(__dirname))
    .filter((file) => file.endsWith(ending))
    .map((file) => file.slice(0, -ending.length))
    .filter((name) => wanted.length === 0 || wanted.some((part) => name.includes(part)));
  if (names.length === 0) throw new Error(`No journey is called ${wanted.join(' or ')}.`);

  const [browser] = await Promise.all([launchChromium(), exportApp(web)]);
  try {
    const results: boolean[] = [];
    const lanes = Math.min(4, Math.ceil(availableParallelism() / 2));
    await inLanes(lanes, names, async (name) => void results.push(await take(name, browser)));
    const passed = results.filter(Boolean).length;
    console.log(`Journeys: ${passed} passed, ${results.length - passed} failed`);
    process.exitCode = passed === results.length ? 0 : 1;
  } finally {
    await browser.close();
  }
};

const pages = new Map<string, Promise<void>>();

const pageOnce = (name: string): Promise<void> => {
  const built = pages.get(name) ?? addPage(web, name, `e2e/pages/${name}.tsx`);
  pages.set(name, built);
  return built;
};

/** Runs one journey and tells how it went. */
const take = async (name: string, browser: Browser): Promise<boolean> => {
  const begun = Date.now();
  const pictures = join(__dirname, 'shots', name);
  await rm(pictures, { recursive: true, force: true });
  await mkdir(pictures, { recursive: true });
  const { default: journey }: { default: (shopper: Shopper) => Promise<void> } = await import(`./${name}${ending}`);

  const sandbox = await startSandbox({ web });
  const { shopper, faults, leaves } = await visit(browser, sandbox, { pictures, addPage: pageOnce });
  const failures: string[] = [];
  const tooLong = setTimeout(() => {
    failures.push(`It took longer than ${longestMs / 1000} seconds.`);
    void leaves();
  }, longestMs);
  try {
    await journey(shopper);
  } catch (error) {
    failures.push(error instanceof Error ? (error.stack ?? error.message) : String(error));
    await shopper.shows('where it failed').catch(() => undefined);
  }
  clearTimeout(tooLong);
  failures.push(...faults());
  await leaves();
  await sandbox.close();

  if (failures.length > 0) failures.push(`Its pictures: e2e/shots/${name}/`);
  const seconds = ((Date.now() - begun) / 1000).toFixed(1);
  console.log([`${failures.length === 0 ? '✓' : '✗'} ${name} (${seconds} s)`, ...failures].join('\n    '));
  return failures.length === 0;
};

main()
  .catch((error: unknown) => {
    console.error(error instanceof Error ? error.message : error);
    process.exitCode = 1;
  })
  // A browser may still wait beside a build that failed.
  .finally(() => process.exit());
