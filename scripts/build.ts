/** `npm run build`: the app for production, for the browser and both phones, in `dist/` or the folder that is named. */
import { existsSync } from 'node:fs';
import { start } from './process';

// Expo reads these files too, but only after the values have been checked. What is set already holds.
const files = ['.env.production.local', '.env.local', '.env.production', '.env'];
if (!process.env.EXPO_NO_DOTENV) files.filter(existsSync).forEach((file) => process.loadEnvFile(file));

const values = { EXPO_PUBLIC_ENV: 'production', ...process.env };

const [, , folder = 'dist'] = process.argv;

start('expo', ['export', '--platform', 'all', '--output-dir', folder], values, true).once('close', (code) => {
  process.exitCode = code ?? 1;
});
