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
  console.error = ErrorHandler;
}
