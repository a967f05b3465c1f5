import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';
import { run } from '../scripts/process';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const path: string = process.env.PATH ?? '';

const onPath = () =>
  path
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find(existsSync);

const downloaded = () => [chromium.executablePath()].find(existsSync);

const remedy = 'Install it, or name its program in CHROMIUM.';

/**
 * Debian's own package brings the libraries that the browser needs; elsewhere Playwright fetches its copy. Ubuntu's package
 * is a mere wrapper, which does not run in containers.
 */
const install = async (): Promise<string | undefined> => {
  const asRoot = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  const isDebian = asRoot && /^ID=debian$/m.test(await readFile('/etc/os-release', 'utf8'));
  const commands = isDebian
    ? ['apt-get update', 'apt-get install -y --no-install-recommends chromium']
    : [`playwright-core install ${asRoot ? '--with-deps ' : ''}chromium`];
  console.log(`Chromium is missing: ${commands.join(' && ')}`);
  for (const command of commands) {
    const [program = '', ...args] = command.split(' ');
    const { passed, output } = await run(program, args, { DEBIAN_FRONTEND: 'noninteractive' });
    if (!passed) throw new Error(`${output}\nThere is no Chromium, and "${command}" did not bring it. ${remedy}`);
  }
  return onPath() ?? downloaded();
};

/** Where Chromium is: named by CHROMIUM, on the PATH, fetched earlier, or else installed now. */
const findChromium = async (): Promise<string> => {
  const named = process.env.CHROMIUM;
  if (named && !existsSync(named)) throw new Error(`CHROMIUM names a file that is not there: ${named}`);
  const found = named || onPath() || downloaded() || (await install());
  if (!found) throw new Error(`There is no Chromium. ${remedy}`);
  return found;
};

export const launchChromium = async (flags: readonly string[] = []) => {
  const launching = chromium.launch({
    executablePath: await findChromium(),
    headless: !process.env.SHOW,
    // Whatever the app wants from outside must come from the sandbox.
    args: ['--host-resolver-rules=MAP * ~NOTFOUND , EXCLUDE 127.0.0.1', ...flags],
  });
  return launching.catch((error: Error) => {
    const [, library] = /shared libraries: (.+?):/.exec(error.message) ?? [];
    if (!library) throw error;
    const command = 'sudo npx playwright-core install-deps chromium';
    throw new Error(`Chromium needs ${library}, which this machine lacks. This brings all that it needs: ${command}`);
  });
};
