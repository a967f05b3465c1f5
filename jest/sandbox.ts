import { type Sandbox, startSandbox } from '../sandbox/server';

declare global {
  /** The stand-in for all outside services, one for each file of tests. */
  var sandbox: Sandbox;
  var __BUILD_CONFIG__: Readonly<Record<string, string>> | undefined;
}

// The live server's addresses, as in the builds that work against the sandbox.
const values = { ENV: 'development', HOST: 'android.example.com', ENV_TYPE: 'production', GA_ANALYTICS: 'UA-0-1' };

// Jest awaits a module that is itself a function. It runs before the app's modules load, which read the build
// configuration once.
module.exports = async () => {
  globalThis.sandbox = await startSandbox({ background: true });
  globalThis.__BUILD_CONFIG__ = { SANDBOX_ORIGIN: globalThis.sandbox.origin, ...values };
};
