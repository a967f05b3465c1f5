import { legacy_createStore } from 'redux';
import type { Reducer } from '@/core/actionKit';
import { debounceDecorator } from '@/core/persistence/debounceDecorator';
import { configureStore } from '@/core/store/configureStore';

const ROUNDS = 300;
const DISPATCHES = 200;

const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1] ?? NaN;

/** No reducer does anything for it, so the chain's own share is at its largest. */
const action = { type: 'SEEN_BY_ALL' };

/**
 * What an action costs on its way through the whole chain, as a ratio to the same reducers in a bare Redux store. Give it
 * the app's root reducer. Budget: 1.2.
 */
export const costOfChain = async <State>(appReducer: Reducer<State>): Promise<number> => {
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
