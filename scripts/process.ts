import { type ChildProcess, spawn } from 'node:child_process';
import { rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { isAbsolute } from 'node:path';

export interface Outcome {
  passed: boolean;
  output: string;
  seconds: number;
}

type Environment = Record<string, string | undefined>;

const commands = new Set<ChildProcess>();
const folders = new Set<string>();

process.on('exit', () => {
  commands.forEach((command) => command.kill());
  folders.forEach((folder) => rmSync(folder, { recursive: true, force: true }));
});
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit(process.exitCode ?? 1));

/** A folder for what this process builds, gone when it ends. Two runs of one command don't meet in it. */
export const buildFolder = (name: string): string => {
  const folder = `dist-${name}-${process.pid}`;
  folders.add(folder);
  return folder;
};

/** Starts a command of the project's packages (or of the machine) that ends with this process. A shown one has the keys. */
export const start = (command: string, args: readonly string[], env: Environment = {}, shown = false): ChildProcess => {
  const child = spawn(command, args, {
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
    stdio: shown ? 'inherit' : ['ignore', 'pipe', 'pipe'],
    // Windows runs the packages' commands only by its shell, which cuts the path of any other program at its blanks.
    shell: process.platform === 'win32' && !isAbsolute(command),
  });
  commands.add(child);
  child.once('close', () => commands.delete(child));
  return child;
};

/** A slow machine needs ten minutes for all unit tests or journeys. What takes three times as long hangs. */
const longestMs = 30 * 60_000;

/** Runs a command to its end and keeps what it says. */
export const run = (command: string, args: readonly string[], env?: Environment): Promise<Outcome> =>
  new Promise((resolve) => {
    const begun = Date.now();
    // Some build machines ask for colors, between which nobody finds the counts of the tests.
    const child = start(command, args, { ...env, FORCE_COLOR: undefined });
    let output = '';
    const tooLong = setTimeout(() => {
      output += `\nEnded after ${longestMs / 60_000} minutes: ${command} ${args.join(' ')}`;
      child.kill();
    }, longestMs);
    for (const stream of [child.stdout, child.stderr])
      stream?.setEncoding('utf8').on('data', (text) => {
        output += text;
      });
    const end = (passed: boolean) => {
      clearTimeout(tooLong);
      resolve({ passed, output, seconds: (Date.now() - begun) / 1000 });
    };
    child.once('error', (error) => {
      output += error.message;
      end(false);
    });
    child.once('close', (code) => end(code === 0));
  });

/** The wanted port, or the next free one after it; says so when it is another. */
export const freePort = async (wanted: number, user: string): Promise<number> => {
  let port = wanted;
  while (!(await isFree(port))) port += 1;
  if (port !== wanted) console.log(`Port ${wanted} is in use: ${user} takes ${port}.`);
  return port;
};

const isFree = async (port: number): Promise<boolean> => {
  // A server on one address of this machine does not always keep others from listening on all of them.
  for (const host of [undefined, '127.0.0.1'])
    if (
      !(await new Promise((resolve) => {
        const probe = createServer().once('error', () => resolve(false));
        probe.listen({ port, host }, () => probe.close(() => resolve(true)));
      }))
    )
      return false;
  return true;
};
