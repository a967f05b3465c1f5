import { rootReducer } from '@/app/native.rootReducer';
import { createRootReducer } from '@/app/root.reducer';
import { appMessages } from '@/core/intl/app.messages';
import { configureStore } from '@/core/store/configureStore';
import type { AppState } from '@/core/store/state';

/** For tests: a store with the state of the whole app, which neither saves nor loads. */
export const openShop = async () => {
  const store = await configureStore({ appReducer: createRootReducer(appMessages, rootReducer) });
  return { ...store, read: <Value>(selector: (state: AppState) => Value) => selector(store.getState()) };
};
