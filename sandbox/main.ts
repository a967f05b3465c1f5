/** `npm run sandbox`: the stand-in for the seller's services alone. */
import { freePort } from '../scripts/process';
import { startSandbox } from './server';

const main = async () => {
  const { origin } = await startSandbox({
    port: await freePort(8090, 'the sandbox'),
    // Never bodies or queries: they hold card numbers and passwords as typed.
    onResponse: ({ method, call, status, problem }) =>
      console.log([method, call, status, problem].filter(Boolean).join(' ')),
  });
  console.log(`The sandbox listens on ${origin}`);
  console.log(`Its catalogue: ${origin}/_sandbox/state?path=products`);
};

void main();
