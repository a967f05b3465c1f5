/**
 * `npm run android`, `npm run ios`: builds the app, installs it on an emulator, a simulator or an Android phone on a cable
 * and starts it there, with the sandbox. It needs the platform's own tools (Android Studio and JDK 17, or Xcode). The
 * native project is made once: delete its folder, `android/` or `ios/`, after a change to `app.config.ts` or to the native
 * packages.
 */
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { startSandbox } from '../sandbox/server';
import { freePort, run, start } from './process';
import { sandboxValues } from './sandboxValues';

const main = async () => {
  const platform = process.argv[2] === 'ios' ? 'ios' : 'android';
  const tools: { ANDROID_HOME?: string } = platform === 'android' ? await androidTools() : {};
  const sandboxPort = await freePort(8090, 'the sandbox');
  // Never the bundler of `npm start`: its scripts are for a browser.
  const port = await freePort(8082, 'the bundler');
  await startSandbox({ port: sandboxPort });
  if (tools.ANDROID_HOME) leadToThisMachine(join(tools.ANDROID_HOME, 'platform-tools', 'adb'), sandboxPort);
  const values = { ...sandboxValues(`http://localhost:${sandboxPort}`), ...process.env, ...tools };

  if (!existsSync(platform)) {
    const { passed, output } = await run('expo', ['prebuild', '--no-install', '--platform', platform], values);
    if (!passed) throw new Error(output);
  }
  start('expo', [`run:${platform}`, '--port', String(port)], values, true).once('close', (code) =>
    process.exit(code ?? 1),
  );
};

/** Where Android Studio puts its tools unless told otherwise. */
const usualSdk: Readonly<Partial<Record<NodeJS.Platform, string>>> = {
  darwin: join(homedir(), 'Library', 'Android', 'sdk'),
  linux: join(homedir(), 'Android', 'Sdk'),
  win32: join(homedir(), 'AppData', 'Local', 'Android', 'Sdk'),
};

const androidTools = async () => {
  const ANDROID_HOME = process.env.ANDROID_HOME ?? usualSdk[process.platform];
  if (!ANDROID_HOME || !existsSync(ANDROID_HOME))
    throw new Error('No Android SDK found: install Android Studio, or set ANDROID_HOME to the folder of the SDK.');
  const { output } = await run(process.env.JAVA_HOME ? join(process.env.JAVA_HOME, 'bin', 'java') : 'java', [
    '-version',
  ]);
  // Android Studio brings a newer one, with which React Native does not build.
  if (!/version "17\b/.test(output)) throw new Error('No JDK 17 found: install it, and set JAVA_HOME to its folder.');
  return { ANDROID_HOME };
};

/** Emulators start late and phones are plugged in at any time: each is told to find the sandbox at its own "localhost". */
const leadToThisMachine = (adb: string, port: number) => {
  const lead = async () => {
    const { output } = await run(adb, ['devices']);
    for (const [, device = ''] of output.matchAll(/^(\S+)\tdevice$/gm))
      await run(adb, ['-s', device, 'reverse', `tcp:${port}`, `tcp:${port}`]);
    setTimeout(lead, 3000);
  };
  void lead();
};

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
