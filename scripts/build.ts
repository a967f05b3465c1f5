/** `npm run build`: the app for production, for the browser and both phones, in `dist/` or the folder that is named. */
import { loadProjectEnv } from '@expo/env';
import { start } from './process';

// Expo reads the files with values, too, but only after it has checked them.
loadProjectEnv(process.cwd(), { mode: 'production', silent: true });

const kind = process.env.EXPO_PUBLIC_ENV || 'production';

const [, , folder = 'dist'] = process.argv;

const build = start('expo', ['export', '--platform', 'all', '--output-dir', folder], { EXPO_PUBLIC_ENV: kind }, true);
build.once('close', (code) => {
  process.exitCode = code ?? 1;
  if (code === 0 && kind !== 'production')
    console.log(
      `\nNot for shoppers: EXPO_PUBLIC_ENV is "${kind}", so this has the developers' tools, and may lack values.`,
    );
});
