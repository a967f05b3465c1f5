import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { launchChromium } from '../e2e/chromium';
import { startSandbox } from '../sandbox/server';
import { exportApp } from '../scripts/exports';
import { folder, type Place } from './window';

const ending = '.measure.ts';

/** Takes the files `bench/pages/NAME.measure.ts` whose names are wanted. Most open a page of their own, which lies beside them. */
export const measureInBrowser = async (isWanted: (name: string) => boolean): Promise<void> => {
  const files = await readdir(join(__dirname, 'pages'));
  const wanted = files.filter((file) => file.endsWith(ending) && isWanted(file.slice(0, -ending.length)));
  if (wanted.length === 0) return;
  const browser = await launchChromium();
  const sandbox = await startSandbox({ web: folder });
  try {
    await exportApp(folder);
    for (const file of wanted) {
      const { default: measure }: { default: (place: Place) => Promise<void> } = await import(`./pages/${file}`);
      await measure({ browser, origin: sandbox.origin });
    }
  } finally {
    await browser.close();
    await sandbox.close();
  }
};
