import { readdir, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Browser } from 'playwright-core';
import { addPage, exportBytecode } from '../../scripts/exports';
import { fastest, report } from '../budget';
import { folder, numberFrom, openWindow, type Place } from '../window';

const VISITS = 15;

/** Cold start in the browser against the bare navigators, and size on a phone against all libraries. */
export default async function measure({ browser, origin }: Place): Promise<void> {
  await addPage(folder, 'unrunApp', 'bench/pages/unrunApp.ts');
  const times = { app: [] as number[], navigators: [] as number[] };
  for (let i = 0; i < VISITS; i += 1) {
    times.app.push(await coldStart(browser, `${origin}/`));
    times.navigators.push(await coldStart(browser, `${origin}/unrunApp.html`));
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
}

/** Milliseconds from the address to the first usable screen. */
const coldStart = async (browser: Browser, address: string): Promise<number> => {
  const page = await openWindow(browser);
  await page.addInitScript({ content: noteUsable });
  await page.goto(address);
  const milliseconds = await numberFrom(page, 'usableAfterMs');
  await page.context().close();
  return milliseconds;
};

/** Notes in the page when there is first something to press. */
const noteUsable = `
  new MutationObserver((_, observer) => {
    if (!document.querySelector('#root :is([role=button], [role=tab], [role=link], a, button)')) return;
    observer.disconnect();
    requestAnimationFrame(() => (globalThis.usableAfterMs = performance.now()));
  }).observe(document, { childList: true, subtree: true, attributes: true });
`;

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
