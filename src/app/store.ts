import { NOOP } from '@/core/actionKit';
import { persistence } from '@/core/config/persistenceRules';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { appMessages } from '@/core/intl/app.messages';
import { debounceDecorator } from '@/core/persistence/debounceDecorator';
import { expiryDecorator } from '@/core/persistence/expiryDecorator';
import { hybridStorageEngine } from '@/core/persistence/hybridStorageEngine';
import { migrationDecorator } from '@/core/persistence/migrationDecorator';
import { sealedStorage } from '@/core/persistence/sealedStorage';
import { configureStore } from '@/core/store/configureStore';
import { type Store, storeHolder } from '@/core/store/storeHolder';
import { deviceStorage } from '@/platform/deviceStorage';
import { rootReducer } from './native.rootReducer';
import { createRootReducer } from './root.reducer';
import { withoutReplaced } from './withoutReplaced';

declare global {
  /** For whoever looks into the running app: switches features by their flags. */
  var Orbel: { toggleFeatures?: (flags: Parameters<typeof toggleFeatures>[0]) => unknown } | undefined;
}

const STATE_VERSION = 0;

/** Builds the one store of the app and starts to load what the device has kept; nothing waits for that here. */
export function createAppStore(): void {
  const engine = hybridStorageEngine(persistence.key, persistence, {}, deviceStorage, sealedStorage(deviceStorage));
  const versioned = migrationDecorator(expiryDecorator(engine, persistence), STATE_VERSION, persistence.versionKey);
  const load = async () => withoutReplaced(await versioned.load(), storeHolder.store?.getState());
  void configureStore({
    storageBlacklistSaves: ['SCROLLBLINDS_UPDATE', NOOP.type],
    storageEngine: debounceDecorator({ ...versioned, load }),
    appReducer: createRootReducer(appMessages, rootReducer),
    onStoreReady: publish,
  });
}

function publish(store: Store): void {
  globalThis.Orbel ??= {};
  globalThis.Orbel.toggleFeatures ??= (flags) => store.dispatch(toggleFeatures(flags));
  storeHolder.store = store;
}
