/** `npm run build`: the app for production, for the browser and both phones, in `dist/` or the folder that is named. */
import { loadProjectEnv } from '@expo/env';
import { start } from './process';

// Expo reads the files with values, too, but only after it has checked them.
loadProjectEnv(process.cwd(), { mode: 'production', silent: true });

const values = { EXPO_PUBLIC_ENV: 'production', ...process.env };

const [, , folder = 'dist'] = process.argv;

start('expo', ['export', '--platform', 'all', '--output-dir', folder], values, true).once('close', (code) => {
  process.exitCode = code ?? 1;
});
