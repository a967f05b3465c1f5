import { legacy_createStore } from 'redux';
import { rootReducer } from '@/app/native.rootReducer';
import { createRootReducer } from '@/app/root.reducer';
import { appMessages } from '@/core/intl/app.messages';
import { debounceDecorator } from '@/core/persistence/debounceDecorator';
import { configureStore } from '@/core/store/configureStore';
import { budget } from './budget';

/** No reducer does anything for it, so the chain's own share is at its largest. */
const action = { type: 'SEEN_BY_ALL' };

const appReducer = createRootReducer(appMessages, rootReducer);
const bare = legacy_createStore(appReducer);

const dispatches = async (store: { dispatch: (dispatched: typeof action) => unknown }) => {
  for (let i = 0; i < 200; i++) store.dispatch(action);
  // What the chain puts off until the work at hand is done counts too.
  await Promise.resolve();
};

// Every action asks for a save. Writing it is measured by itself.
const storageEngine = debounceDecorator({ load: async () => ({}), save: async () => {} });

void configureStore({ appReducer, storageEngine }).then((chained) =>
  budget('an action through the whole chain', {
    of: 'the same reducers in a bare Redux store',
    atMost: 1.2,
    yardstick: () => dispatches(bare),
    run: () => dispatches(chained),
  }),
);
