import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Browser, Locator, Page } from 'playwright-core';
import type { Controls } from '../sandbox/controls';
import type { Sandbox } from '../sandbox/server';
import { momentOf } from '../sandbox/time';

type Role = Parameters<Page['getByRole']>[0];

/** A person in front of the app: finds things by what they say and do, never by how they are built. */
export interface Shopper {
  /** Opens the app at a path, or another page: "/widgets.html" is built from `e2e/pages/widgets.tsx`. */
  opens(path?: string): Promise<void>;
  /** Leaves the app, which then saves its state, and starts it anew. */
  restarts(path?: string): Promise<void>;
  /** Waits until a text stands on the screen. */
  sees(text: string | RegExp): Promise<void>;
  /** Waits until it is gone. */
  seesNo(text: string | RegExp): Promise<void>;
  /** Presses a button, or what else has this name and the given role. */
  presses(name: string | RegExp, role?: Role): Promise<void>;
  /** Takes the time to see what has come up, by the phone's clock: quicker presses there count as impatient. */
  looksAt(control: Locator): Promise<void>;
  /** Types into the field with this label. */
  types(label: string | RegExp, text: string): Promise<void>;
  /** The visible elements of a role with this name, for whatever the verbs above don't cover. */
  finds(role: Role, name?: string | RegExp): Locator;
  /** Ends a step: keeps a picture of the screen under this name, once nothing moves there any more. */
  shows(step: string): Promise<void>;
  /** Sets the clocks of phone and services to a time in the city; they run on. Animations don't notice. */
  setsClock(cityTime: string): Promise<void>;
  /** An error that belongs to the journey: the ones in the console that match don't fail it. */
  expectsError(pattern: RegExp): void;
  /** Takes a second phone, with a state of its own. */
  takesAnotherPhone(): Promise<Shopper>;
  /** The outside services: faults, switches, sold-out shows, the requests so far. */
  sandbox: Controls;
  page: Page;
}

interface Visit {
  shopper: Shopper;
  /** What went wrong behind the shopper's back. */
  faults(): string[];
  leaves(): Promise<void>;
}

/** Exactly this text for a text, anything that matches for a pattern. */
const named = (name?: string | RegExp) => ({ name, exact: typeof name === 'string' });

/** Runs in the page, before its scripts: keeps the app's own logger from swallowing errors. */
const keepErrors = () => {
  const report = console.error.bind(console);
  let logger: typeof console.error | undefined;
  const both = (...args: unknown[]) => {
    report(...args);
    logger?.(...args);
  };
  Object.defineProperty(console, 'error', {
    get: () => both,
    set: (replacement: typeof console.error) => {
      if (replacement !== both) logger = replacement;
    },
  });
};

/** Runs in the page: looks to the app as if the shopper had turned to another one. */
const hide = () => {
  Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
  document.dispatchEvent(new Event('visibilitychange'));
};

/** What `read` gives as soon as it gives the same twice, so many milliseconds apart. Films never end: they are cut off. */
const settled = async (read: () => Promise<string>, pauseMs: number): Promise<string> => {
  const latest = Date.now() + 3000;
  let value = await read();
  while (Date.now() < latest) {
    await new Promise((resolve) => setTimeout(resolve, pauseMs));
    const next = await read();
    if (next === value) break;
    value = next;
  }
  return value;
};

/** Opens a phone-sized window of its own, at ten in the morning of 5 March 2027, a Friday. */
export const visit = async (
  browser: Browser,
  sandbox: Sandbox,
  options: { pictures: string; addPage: (name: string) => Promise<void>; errors?: string[] },
): Promise<Visit> => {
  const { origin, controls } = sandbox;
  const { pictures, addPage } = options;
  const context = await browser.newContext({
    baseURL: origin,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'en-US',
    timezoneId: 'America/Los_Angeles',
  });
  context.setDefaultTimeout(30_000);
  // Many phones may start at once.
  context.setDefaultNavigationTimeout(90_000);
  await context.addInitScript({ content: `globalThis.__name ??= (made) => made; (${keepErrors})();` });
  await context.clock.install();
  const page = await context.newPage();
  const errors = options.errors ?? [];
  const expected: RegExp[] = [];
  const others: Visit[] = [];
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  page.on('console', (message) => {
    if (message.type() === 'error') errors.push(`${message.text()} ${message.location().url}`);
  });

  let steps = 0;
  const text = (wanted: string | RegExp) => page.getByText(wanted, { exact: true }).filter({ visible: true }).first();

  const shopper: Shopper = {
    page,
    sandbox: controls,
    async opens(path = '/') {
      const [, other] = /^\/(\w+)\.html/.exec(path) ?? [];
      if (other) await addPage(other);
      await page.goto(path);
    },
    async restarts(path) {
      await page.evaluate(hide);
      const readStorage = () => page.evaluate(() => JSON.stringify(localStorage));
      await settled(readStorage, 500);
      await shopper.opens(path);
    },
    sees: (wanted) => text(wanted).waitFor(),
    seesNo: (wanted) => text(wanted).waitFor({ state: 'hidden' }),
    async presses(name, role = 'button') {
      const control = shopper.finds(role, name);
      await shopper.looksAt(control);
      await control.click();
    },
    async looksAt(control) {
      await control.click({ trial: true });
      await page.clock.fastForward(2000);
    },
    types: (label, value) => page.getByLabel(label, { exact: true }).filter({ visible: true }).fill(value),
    finds: (role, name) => page.getByRole(role, named(name)).filter({ visible: true }),
    async shows(step) {
      steps += 1;
      const name = `${String(steps).padStart(2, '0')} ${step}.png`;
      const picture = await settled(async () => (await page.screenshot({ scale: 'css' })).toString('base64'), 100);
      await writeFile(join(pictures, name), picture, 'base64');
    },
    async setsClock(cityTime) {
      const time = momentOf(cityTime);
      controls.setClock({ offsetMs: time - Date.now() });
      await page.clock.setSystemTime(time);
    },
    expectsError: (pattern) => void expected.push(pattern),
    async takesAnotherPhone() {
      const other = await visit(browser, sandbox, { ...options, errors });
      others.push(other);
      return other.shopper;
    },
  };
  // On other days other shows are sold out.
  await shopper.setsClock('2027-03-05T10:00:00');

  return {
    shopper,
    faults: () => [
      ...errors.filter((error) => !expected.some((pattern) => pattern.test(error))),
      ...controls
        .requests()
        .filter(({ problem }) => problem)
        .map(({ method, call, problem }) => `The sandbox finds fault with ${method} ${call}: ${problem}`),
    ],
    leaves: async () => {
      await Promise.all([context.close(), ...others.map((other) => other.leaves())]);
    },
  };
};
