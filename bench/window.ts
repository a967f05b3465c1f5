import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { addPage } from '../scripts/exports';
import { buildFolder } from '../scripts/process';

/** Where the exported app and the benches' own pages lie. */
export const folder = buildFolder('bench');

/** Where a measurement takes place: the origin serves the exported app, with the sandbox behind it. */
export interface Place {
  browser: Browser;
  origin: string;
}

/**
 * A window with nothing cached, and a processor like a phone's, unless told otherwise. The browser holds the page up in short
 * pauses, which short work can slip between: for the ratio of two times, take a slowdown of 1.
 */
export const openWindow = async (browser: Browser, slowdown = 4): Promise<Page> => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  // Others may need the machine too.
  context.setDefaultTimeout(120_000);
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  return page;
};

/** Opens `bench/pages/NAME`, an entry of its own, in a new window. The script runs before all others there. */
export const openPage = async (
  { browser, origin }: Place,
  name: string,
  { script = '', slowdown }: { script?: string; slowdown?: number } = {},
): Promise<Page> => {
  const files = await readdir(join(__dirname, 'pages'));
  const entry = files.find((file) => file === `${name}.ts` || file === `${name}.tsx`);
  await addPage(folder, name, `bench/pages/${entry}`);
  const page = await openWindow(browser, slowdown);
  await page.addInitScript({ content: script });
  await page.goto(`${origin}/${name}.html`);
  return page;
};

/** The number that the page leaves in this global. */
export const numberFrom = async (page: Page, name: string): Promise<number> => {
  const found = await page.waitForFunction((key) => Reflect.get(globalThis, key), name);
  return Number(await found.jsonValue());
};

/** Script for a page: once the next frame is done, notes in a global the milliseconds since `begun`. */
export const afterFrame = (name: string) => `
  requestAnimationFrame(() => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => (globalThis.${name} = performance.now() - begun);
    port2.postMessage(null);
  });
`;
