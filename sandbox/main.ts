import { parseArgs } from 'node:util';
import { type Sandbox, type SandboxOptions, startSandbox } from './server';
import type { LogEntry } from './state';

const { values } = parseArgs({ options: { port: { type: 'string', default: '8090' }, web: { type: 'string' } } });

/** Never bodies or queries: they hold card numbers and passwords as typed. */
const onResponse = ({ method, call, status, problem }: LogEntry) =>
  console.log([method, call, status, problem].filter(Boolean).join(' '));

const start = async (options: SandboxOptions): Promise<Sandbox> => {
  try {
    return await startSandbox(options);
  } catch (error) {
    if (!(error instanceof Error && 'code' in error && error.code === 'EADDRINUSE')) throw error;
    console.log(`Port ${options.port} is in use, taking another.`);
    return startSandbox({ ...options, port: 0 });
  }
};

start({ port: Number(values.port), web: values.web, onResponse }).then(({ origin }) => {
  console.log(`The sandbox listens on ${origin}`);
  console.log(`Its catalogue: ${origin}/_sandbox/state?path=products`);
});
