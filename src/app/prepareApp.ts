import { untypedEventBus } from '@/core/eventBus';
import { ForklinePatcher } from '@/experiments/snippets/patcher';
import { ErrorHandler } from './ErrorHandler';
import { requestAhead } from './prepareStart';
import { restartAbroad } from './restartAbroad';
import { createAppStore } from './store';

/** What must stand before anything is rendered. */
export function prepareApp(): void {
  createAppStore();
  requestAhead();
  restartAbroad();
  ForklinePatcher();
  // A browser has an event system of its own, on which its other libraries rely.
  if (!('addEventListener' in globalThis))
    Object.assign(globalThis, { addEventListener: untypedEventBus.on, removeEventListener: untypedEventBus.off });
  const print = console.error;
  console.error = (...args: unknown[]) => {
    ErrorHandler(...args);
    // The development server tells the file and line of what is printed there.
    if (__DEV__) print(...args);
  };
}
