import { legacy_createStore } from 'redux';
import { rootReducer } from '@/app/native.rootReducer';
import { createRootReducer } from '@/app/root.reducer';
import { appMessages } from '@/core/intl/app.messages';
import { debounceDecorator } from '@/core/persistence/debounceDecorator';
import { configureStore } from '@/core/store/configureStore';
import { median, report } from './budget';

const ROUNDS = 300;
const DISPATCHES = 200;

/** No reducer does anything for it, so the chain's own share is at its largest. */
const action = { type: 'SEEN_BY_ALL' };

const costOfChain = async (): Promise<number> => {
  const appReducer = createRootReducer(appMessages, rootReducer);
  const bare = legacy_createStore(appReducer);
  const chained = await configureStore({
    appReducer,
    // Every action asks for a save. Writing it is measured by itself.
    storageEngine: debounceDecorator({ load: async () => ({}), save: async () => {} }),
  });

  const time = async (store: { dispatch: (dispatched: typeof action) => unknown }) => {
    const begun = performance.now();
    for (let i = 0; i < DISPATCHES; i++) store.dispatch(action);
    // What the chain puts off until the work at hand is done counts too.
    await Promise.resolve();
    return performance.now() - begun;
  };

  const times = { bare: [] as number[], chained: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    times.bare.push(await time(bare));
    times.chained.push(await time(chained));
  }
  return median(times.chained) / median(times.bare);
};

void costOfChain().then((ratio) =>
  report('an action through the whole chain', ratio, { of: 'the same reducers in a bare Redux store', atMost: 1.2 }),
);
