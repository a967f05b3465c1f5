/**
 * `npm run android`, `npm run ios`: builds the app, installs it on a phone or an emulator and starts it there. It needs
 * the platform's own tools (Android Studio, Xcode). The native project is made once: delete its folder, `android/` or
 * `ios/`, after a change to `app.config.ts` or to the native packages.
 */
import { existsSync } from 'node:fs';
import { startSandbox } from '../sandbox/server';
import { freePort, run, start } from './process';
import { sandboxValues } from './sandboxValues';

/** Where an emulator finds this machine. */
const machine = { android: '10.0.2.2', ios: 'localhost' };

const main = async () => {
  const platform = process.argv[2] === 'ios' ? 'ios' : 'android';
  const port = await freePort(8090, 'the sandbox');
  await startSandbox({ port });
  const values = { ...sandboxValues(`http://${machine[platform]}:${port}`), ...process.env };

  if (!existsSync(platform)) {
    // Named, since Expo would take the template of its newest version.
    const template = ['--template', 'expo-template-bare-minimum@56'];
    const { passed, output } = await run('expo', ['prebuild', '--no-install', '--platform', platform, ...template], {
      ...values,
      EXPO_OFFLINE: undefined,
    });
    if (!passed) throw new Error(output);
  }
  start('expo', [`run:${platform}`], values, true).once('close', (code) => process.exit(code ?? 1));
};

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
