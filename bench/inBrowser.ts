import { readdir, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { launchChromium } from '../e2e/chromium';
import { startSandbox } from '../sandbox/server';
import { addPage, exportApp, exportBytecode } from '../scripts/exports';
import { buildFolder } from '../scripts/process';
import { fastest, report } from './budget';

const folder = buildFolder('bench');
const visits = 15;

/** An entry that loads whatever libraries the app may use, through the same doors, and shows an empty screen. */
const writeLibrariesEntry = async (): Promise<string> => {
  const files = await readdir('src/platform', { recursive: true });
  const facilities = new Set(
    files.filter((file) => /^[\w/\\]+\.tsx?$/.test(file)).map((file) => file.replace(/\.tsx?$/, '').replace('\\', '/')),
  );
  const entry = join(folder, 'libraries.tsx');
  const imports = [...facilities].map((facility) => `import '@/platform/${facility}';`);
  await writeFile(entry, [...imports, "import '../bench/pages/navigators';", ''].join('\n'));
  return entry;
};

/** Notes in the page when there is first something to press. */
const noteUsable = `
  new MutationObserver((_, observer) => {
    if (!document.querySelector('#root :is([role=button], [role=tab], [role=link], a, button)')) return;
    observer.disconnect();
    requestAnimationFrame(() => (globalThis.usableAfterMs = performance.now()));
  }).observe(document, { childList: true, subtree: true, attributes: true });
`;

/** A window with nothing cached, and a processor like a phone's, unless told otherwise. */
const openWindow = async (browser: Browser, slowdown = 4): Promise<Page> => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  // Others may need the machine too.
  context.setDefaultTimeout(120_000);
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  return page;
};

/** The number that the page leaves in this global. */
const numberFrom = async (page: Page, name: string): Promise<number> => {
  const found = await page.waitForFunction((key) => Reflect.get(globalThis, key), name);
  return Number(await found.jsonValue());
};

/** Milliseconds from the address to the first usable screen. */
const coldStart = async (browser: Browser, address: string): Promise<number> => {
  const page = await openWindow(browser);
  await page.addInitScript({ content: noteUsable });
  await page.goto(address);
  const milliseconds = await numberFrom(page, 'usableAfterMs');
  await page.context().close();
  return milliseconds;
};

/** Cold start in the browser against the bare navigators, and size on a phone against all libraries. */
const measureStart = async (browser: Browser, origin: string): Promise<void> => {
  await addPage(folder, 'navigators', 'bench/pages/unrunApp.ts');
  const times = { app: [] as number[], navigators: [] as number[] };
  for (let i = 0; i < visits; i += 1) {
    times.app.push(await coldStart(browser, `${origin}/`));
    times.navigators.push(await coldStart(browser, `${origin}/navigators.html`));
  }
  report('cold start to the first usable screen', fastest(times.app) / fastest(times.navigators), {
    of: 'the same navigators around an empty screen',
    atMost: 1.5,
  });

  const libraries = await writeLibrariesEntry();
  const sizeOf = async (entry: string, file: string) => {
    await exportBytecode(entry, join(folder, file));
    return (await stat(join(folder, file))).size;
  };
  const size = (await sizeOf('src/app/index.ts', 'app.hbc')) / (await sizeOf(libraries, 'libraries.hbc'));
  report('size of the bytecode on a phone', size, { of: 'all libraries with an empty screen', atMost: 1.4 });
};

const measureSave = async (browser: Browser, origin: string): Promise<void> => {
  await addPage(folder, 'save', 'bench/pages/stateSave.ts');
  const page = await openWindow(browser);
  await page.goto(`${origin}/save.html`);
  report('the longest wait while a full state is saved', await numberFrom(page, 'framesLost'), {
    of: 'a frame',
    atMost: 1,
  });
  await page.context().close();
};

/** Without rendering. */
const measureSeatTap = async (browser: Browser, origin: string): Promise<void> => {
  await addPage(folder, 'seats', 'bench/pages/seatTap.ts');
  const page = await openWindow(browser);
  await page.goto(`${origin}/seats.html`);
  report('from a tap on one of 3,000 seats to the new choices', await numberFrom(page, 'framesForTap'), {
    of: 'a frame',
    atMost: 0.5,
  });
  await page.context().close();
};

/** Script for a page: once the next frame is done, notes in a global the milliseconds since `begun`. */
const afterFrame = (name: string) => `
  requestAnimationFrame(() => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => (globalThis.${name} = performance.now() - begun);
    port2.postMessage(null);
  });
`;

const measureDots = async (browser: Browser, origin: string): Promise<void> => {
  await addPage(folder, 'dots', 'bench/pages/dots.tsx');
  const page = await openWindow(browser);
  await page.goto(`${origin}/dots.html`);
  const dots = await numberFrom(page, 'dotsToViews');
  report('3,000 seats on the map, until they are painted', dots, { of: 'a view for each', atMost: 0.2 });
  await page.context().close();
};

/** The seats of the largest house, under the finger. */
const measureSeatMap = async (browser: Browser, origin: string): Promise<void> => {
  const page = await openWindow(browser);
  const devTools = await page.context().newCDPSession(page);
  // The processor's time, which other work on the machine doesn't lengthen.
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  /** For how many frames something keeps the page's thread. */
  const framesFor = async (work: () => Promise<unknown>): Promise<number> => {
    const seconds = async () => {
      const { metrics } = await devTools.send('Performance.getMetrics');
      return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0;
    };
    const before = await seconds();
    await work();
    return ((await seconds()) - before) * 60;
  };
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints });

  await page.addInitScript({ content: noteTouches });
  await page.goto(`${origin}/ardenza-shows/122/Circus/quantity/${nextFriday()}-1830`);
  await page.getByRole('button', { name: '2 Tickets' }).click();
  await page
    .getByRole('button', { name: /^Section .* Seats/ })
    .first()
    .waitFor();
  const map = await page.getByRole('img', { name: /^Seat map/ }).boundingBox();
  if (!map) throw new Error('The seat map is missing');
  const middle = { x: map.x + map.width / 2, y: map.y + map.height / 2 };
  await page.waitForTimeout(2000);

  const taps: number[] = [];
  const rings: number[] = [];
  for (let i = 0; i < visits; i += 1) {
    // Each in another section than the one before.
    const seat = { x: middle.x, y: middle.y + (i % 2 ? 50 : -30) };
    taps.push(
      await framesFor(async () => {
        await touch('touchStart', seat);
        rings.push(await numberFrom(page, 'touchShownAfterMs'));
        await touch('touchEnd');
        await page.waitForTimeout(1000);
      }),
    );
  }
  report('from the touch of a seat to the ring around it', fastest(rings) * 0.06, { of: 'a frame', atMost: 2 });
  report('a tap on one of 3,000 seats, with list and map', fastest(taps), { of: 'a frame', atMost: 12 });

  const steps = 60;
  const pinch = await framesFor(async () => {
    const fingers = (apart: number) => [-apart, apart].map((by) => ({ x: middle.x + by, y: middle.y }));
    await touch('touchStart', ...fingers(20));
    for (let i = 0; i < steps; i += 1) {
      await touch('touchMove', ...fingers(20 + 2 * i));
      await page.waitForTimeout(1000 / 60);
    }
    await touch('touchEnd');
  });
  report('enlarging the map of 3,000 seats, each frame', pinch / steps, { of: 'a frame', atMost: 1 });
  await page.context().close();
};

/** Notes in the page how long the last touch took to show, from when the app heard of it until it had changed something. */
const noteTouches = `
  addEventListener('pointerdown', () => {
    const begun = performance.now();
    globalThis.touchShownAfterMs = undefined;
    const observer = new MutationObserver(() => {
      observer.disconnect();
      ${afterFrame('touchShownAfterMs')}
    });
    observer.observe(document, { childList: true, subtree: true });
  }, { capture: true });
`;

/** As YYYYMMDD. */
const nextFriday = (): string => {
  const date = new Date(Date.now() + 2 * 86_400_000);
  while (date.getUTCDay() !== 5) date.setUTCDate(date.getUTCDate() + 1);
  return date.toISOString().slice(0, 10).replaceAll('-', '');
};

/** Notes in the page how long the last press took to show, from when the app heard of it. */
const notePresses = `
  addEventListener('click', () => {
    const begun = performance.now();
    globalThis.shownAfterMs = undefined;
    ${afterFrame('shownAfterMs')}
  }, { capture: true });
`;

const measureCalendar = async (browser: Browser, origin: string): Promise<void> => {
  await addPage(folder, 'calendar', 'bench/pages/calendar.tsx');
  const page = await openWindow(browser);
  await page.addInitScript({ content: notePresses });
  await page.goto(`${origin}/calendar.html`);
  const days = page.getByRole('dialog').getByRole('button', { name: /day, /, disabled: false });
  await days.first().click();

  const press = async (day: number) => {
    // Nobody presses again before the last press has been dealt with.
    await page.waitForTimeout(300);
    const { x, y, width, height } = (await days.nth(day).boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    await page.mouse.click(x + width / 2, y + height / 2);
    return numberFrom(page, 'shownAfterMs');
  };
  const times = { start: [] as number[], end: [] as number[] };
  for (let i = 0; i < visits; i += 1) {
    times.start.push(await press(2));
    times.end.push(await press(6));
  }
  const slowest = Math.max(fastest(times.start), fastest(times.end));
  report('a press on a day of the open calendar, until it shows', slowest / (1000 / 60), { of: 'a frame', atMost: 3 });
  await page.context().close();
};

const measureCards = async (browser: Browser, origin: string): Promise<void> => {
  await addPage(folder, 'cards', 'bench/pages/cards.tsx');
  const page = await openWindow(browser);
  await page.goto(`${origin}/cards.html`);
  const cards = await numberFrom(page, 'cardsToRows');
  report('60 cards of results', cards, { of: 'plain rows with their words and pictures', atMost: 5 });
  const day = await numberFrom(page, 'dayToCards');
  report('another day, which changes one card in five', day, { of: 'rendering all cards anew', atMost: 0.5 });
  const scroll = await numberFrom(page, 'scrollToRows');
  report('a fast scroll through 100 cards', scroll, { of: 'the same through plain rows', atMost: 1.5 });
  await page.context().close();
};

const measureReview = async (browser: Browser, origin: string): Promise<void> => {
  await addPage(folder, 'review', 'bench/pages/review.tsx');
  const page = await openWindow(browser);
  await page.goto(`${origin}/review.html`);
  const ratio = await numberFrom(page, 'reviewToFields');
  report('the review of an order of ten lines', ratio, { of: 'as many plain fields with their labels', atMost: 4 });
  await page.context().close();
};

const rounds = 51;
const kinds = ['Shows', 'Tours', 'Attractions'];

/** Search, product and back, for other products each time. */
const measureMemory = async (_: Browser, origin: string): Promise<void> => {
  // Compiled code would count as memory, and more of it comes with every round.
  const browser = await launchChromium(['--js-flags=--jitless']);
  try {
    const page = await openWindow(browser, 1);
    const devTools = await page.context().newCDPSession(page);
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
    const heldBytes = async () => {
      // The last screen is still on its way out.
      await page.waitForTimeout(1000);
      await devTools.send('HeapProfiler.collectGarbage');
      return (await devTools.send('Runtime.getHeapUsage')).usedSize;
    };

    await page.goto(origin);
    let first = 0;
    for (let round = 1; round <= rounds; round += 1) {
      await button(kinds[round % kinds.length] ?? '').click();
      await button(/, \$\d/)
        .nth(round % 4)
        .click();
      await button(/^(BOOK NOW|\d+:\d+ [AP]M), /)
        .first()
        .waitFor();
      await button('Back').last().click();
      await button('Share').waitFor({ state: 'hidden' });
      await button('Back').last().click();
      // By then each kind of page has been loaded once.
      if (round === kinds.length) first = await heldBytes();
    }
    report(`memory held after ${rounds} rounds of search, product and back`, (await heldBytes()) / first, {
      of: 'that after the first three',
      atMost: 1.1,
    });
  } finally {
    await browser.close();
  }
};

const measureOrders = async (browser: Browser, origin: string): Promise<void> => {
  await addPage(folder, 'orders', 'bench/pages/orders.tsx');
  const page = await openWindow(browser);
  await page.goto(`${origin}/orders.html`);
  const list = await numberFrom(page, 'ordersToRows');
  report('opening a history of 50 orders', list, { of: 'a list of plain rows with their words', atMost: 4 });
  const write = await numberFrom(page, 'writeToAlone');
  report('a write to a form behind 50 cards of orders', write, { of: 'the same on an empty screen', atMost: 2 });
  await page.context().close();
};

const measures = {
  start: measureStart,
  save: measureSave,
  seats: measureSeatTap,
  dots: measureDots,
  seatMap: measureSeatMap,
  calendar: measureCalendar,
  cards: measureCards,
  review: measureReview,
  memory: measureMemory,
  orders: measureOrders,
};

/** What only a browser can tell, for the names that are wanted. */
export const measureInBrowser = async (isWanted: (name: string) => boolean): Promise<void> => {
  const wanted = Object.entries(measures).filter(([name]) => isWanted(name));
  if (wanted.length === 0) return;
  const browser = await launchChromium();
  const sandbox = await startSandbox({ web: folder });
  try {
    await exportApp(folder);
    for (const [, measure] of wanted) await measure(browser, sandbox.origin);
  } finally {
    await browser.close();
    await sandbox.close();
  }
};
