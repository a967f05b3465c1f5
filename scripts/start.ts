/** `npm start`: the app in a browser, working against the sandbox. Changes to the code show at once. */
import { watch } from 'node:fs';
import { createInterface } from 'node:readline';
import { setTimeout as wait } from 'node:timers/promises';
import { startSandbox } from '../sandbox/server';
import { freePort, start } from './process';
import { sandboxValues } from './sandboxValues';

/** What the bundler and the page say about themselves and their tools. */
const chatter =
  /^(Starting|Using src\/app|Waiting on|Logs for your project|\s*$|Development-level|Performance opt| \{"hydrate")|Running application|React (Native )?DevTools/;

/** Some routes share their name with what they show first. Links, reports and experiments rely on that. */
const knownWarning = /Found screens with the same name|^Main > |^This can cause confusing behavior/;

const main = async () => {
  const sandboxPort = await freePort(8090, 'the sandbox');
  await startSandbox({
    port: sandboxPort,
    onResponse: ({ method, call, problem }) => {
      if (problem) console.log(`The sandbox finds fault with ${method} ${call}: ${problem}`);
    },
  });
  // Nothing takes it over while it runs: the carts in its memory would be gone.
  watch('sandbox', { recursive: true }).once('change', () =>
    console.log('What you change in the sandbox counts from the next start on.'),
  );
  const port = await freePort(8081, 'the app');
  const origin = `http://localhost:${port}`;
  console.log('Starting the app. The first time, this takes a minute or two …');

  const bundler = start('expo', ['start', '--localhost', '--port', String(port)], {
    ...sandboxValues(`http://localhost:${sandboxPort}`),
    // The app's log is silent unless told otherwise.
    EXPO_PUBLIC_LOG_CHANNELS: 'orbel:error:*',
    ...process.env,
    // Without this, a setting of build machines, changed files would not show.
    CI: undefined,
  });
  bundler.once('close', (code) => process.exit(code ?? 0));
  for (const output of [bundler.stdout, bundler.stderr])
    if (output)
      createInterface(output).on('line', (line) => chatter.test(line) || knownWarning.test(line) || console.log(line));

  await firstScript(origin);
  console.log(
    `\nThe app is at      ${origin}/phone.html\nIts widgets are at ${origin}/widgets.html\n\nCtrl-C ends it.`,
  );
};

/** Waits until the app has been put together once, so that the browser need not. */
const firstScript = async (origin: string): Promise<void> => {
  for (;;) {
    const page = await fetch(origin).then(
      (response) => response.text(),
      () => '',
    );
    const script = /<script src="([^"]+)"/.exec(page)?.[1]?.replaceAll('&amp;', '&');
    if (script) return void (await fetch(origin + script).then((response) => response.arrayBuffer()));
    await wait(200);
  }
};

// Ctrl-C is how it ends, not a failure.
process.exitCode = 0;
void main();
