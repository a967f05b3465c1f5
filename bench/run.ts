/**
 * `npm run bench`: what the app costs, each time as a ratio to a yardstick measured in the same run. A ratio over its
 * budget fails the run. `npm run bench -- search` takes only the files whose names contain "search".
 *
 * A file `bench/NAME.bench.ts` (or `.tsx`) compares two functions of the app's own code, in Node and as in the browser's
 * release build:
 *
 *     budget('a search response, from its text to the result', {
 *       of: 'reading its JSON',
 *       atMost: 3,
 *       yardstick: () => JSON.parse(text),
 *       run: () => readSearchResult(text),
 *     });
 *
 * What only a browser can tell (`start`, `cards`, `seatMap` and so on) is measured by `bench/pages/NAME.measure.ts`.
 */
import { mkdir, readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { build } from 'esbuild';
import { start } from '../scripts/process';
import { measureInBrowser } from './inBrowser';

const source = join(__dirname, '../src');
const bundles = join(__dirname, '../node_modules/.cache/bench');
const ending = /\.bench\.tsx?$/;

/** Puts a bench and the app's code into one script, with the files that the browser's build would take. */
const bundle = async (file: string): Promise<string> => {
  const outfile = join(bundles, file.replace(ending, '.cjs'));
  await build({
    entryPoints: [join(__dirname, file)],
    outfile,
    bundle: true,
    platform: 'node',
    target: 'node20',
    mainFields: ['browser', 'module', 'main'],
    alias: { '@': source, 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.json'],
    jsx: 'automatic',
    jsxImportSource: '@/jsx',
    loader: { '.js': 'jsx', '.ttf': 'empty', '.png': 'empty' },
    define: {
      __DEV__: 'false',
      'process.env.NODE_ENV': '"production"',
      'process.env.EXPO_OS': '"web"',
      'process.env.EXPO_PUBLIC_ENV': '"production"',
    },
    logLevel: 'error',
  });
  return outfile;
};

const ended = (script: string): Promise<boolean> =>
  new Promise((resolve) => {
    start(process.execPath, [script], {}, true).once('close', (code) => resolve(code === 0));
  });

const main = async () => {
  const wanted = process.argv.slice(2);
  const isWanted = (name: string) => wanted.length === 0 || wanted.some((part) => name.includes(part));
  await mkdir(bundles, { recursive: true });
  for (const file of (await readdir(__dirname)).filter((name) => ending.test(name) && isWanted(name)))
    if (!(await ended(await bundle(file)))) process.exitCode = 1;
  await measureInBrowser(isWanted);
};

main().catch((error: unknown) => {
  console.error(error);
  process.exitCode = 1;
});
