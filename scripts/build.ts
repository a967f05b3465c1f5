/** `npm run build`: the app for production, for the browser and both phones, in `dist/`. */
import { start } from './process';

const values = { EXPO_PUBLIC_ENV: 'production', ...process.env };

start('expo', ['export', '--platform', 'all', '--output-dir', 'dist'], values, true).once('close', (code) => {
  process.exitCode = code ?? 1;
});
