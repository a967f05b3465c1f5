import { cp, mkdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { run } from './process';
import { sandboxValues } from './sandboxValues';

/** The sandbox serves the page itself, so one export runs on any port. No file with settings may change it. */
const environment = { CI: '1', EXPO_NO_DOTENV: '1', ...sandboxValues('/') };

const expo = async (args: readonly string[]) => {
  const { passed, output } = await run('expo', args, environment);
  if (!passed) throw new Error(output);
};

/** Exports the app for the browser, to be served beside the sandbox. */
export const exportApp = (folder: string): Promise<void> => expo(['export', '-p', 'web', '--output-dir', folder]);

/** Adds a page with an entry of its own to an exported app: `/NAME.html`. */
export const addPage = async (folder: string, name: string, entry: string): Promise<void> => {
  const script = join(folder, `${name}.js`);
  const assets = join(folder, `${name}.assets`);
  await mkdir(assets);
  const output = ['--bundle-output', script, '--assets-dest', assets];
  await expo(['export:embed', '--entry-file', entry, '--platform', 'web', '--dev', 'false', ...output]);
  // Those that the app has, too, stay as they are: it may be reading them just now.
  await cp(assets, folder, { recursive: true, force: false });
  const page = await readFile(join(folder, 'index.html'), 'utf8');
  await writeFile(join(folder, `${name}.html`), page.replace(/<script src="[^"]+"/, `<script src="/${name}.js"`));
};

/** Writes the bytecode that a phone would run. */
export const exportBytecode = (entry: string, file: string): Promise<void> =>
  expo([
    ...['export:embed', '--entry-file', entry, '--platform', 'android', '--dev', 'false', '--bytecode'],
    ...['--bundle-output', file],
  ]);
