import {
  type Action,
  type ActionOf,
  createAction,
  createActionThunk,
  handleActions,
  type StoreApi,
} from '../actionKit';
import { debounceDecorator } from '../persistence/debounceDecorator';
import { STORAGE_LOAD, STORAGE_SAVE } from '../persistence/notices';
import type { SavedState, StorageEngine } from '../persistence/storageEngine';
import { configureStore } from './configureStore';

/** A store whose state is what reached its reducer. */
const recordingStore = (options?: { storageEngine?: StorageEngine; storageBlacklistSaves?: string[] }) =>
  configureStore<readonly Action[]>({
    ...options,
    appReducer: (state = [], action) => (action.type.startsWith('@@') ? state : [...state, action]),
  });

const noop = { type: 'NOOP' };
const refused = new Error('refused');

const find = createActionThunk(
  'FIND',
  async (text: string, { getState }: StoreApi) => {
    if (!text) throw refused;
    return [text, typeof getState()];
  },
  (text) => ({ text }),
);
const findAtOnce = createAction(
  'FIND',
  async (text: string, _page: number) => [text],
  (text, page) => ({ text, page }),
);

test.each([
  ['an action', () => noop, [noop]],
  ['nothing', () => undefined, [{ type: 'UNKNOWN', payload: new Error('Undefined action') }]],
  ['a function without a next step', () => () => {}, [{ type: 'UNKNOWN', payload: new Error('Undefined action') }]],
  ['a function that returns its next step', () => () => noop, [noop]],
  ['a promise of a next step', () => async () => () => noop, [noop]],
  ['a promise of nothing', () => async () => {}, [{ type: 'UNKNOWN', payload: new Error('Undefined action') }]],
  [
    'a function that returns a thunk',
    () => () => find('a'),
    [
      { type: 'FIND', phase: 'start', meta: { text: 'a' } },
      { type: 'FIND', payload: ['a', 'object'], meta: { text: 'a' } },
    ],
  ],
  [
    'a call that fails',
    () => find(''),
    [
      { type: 'FIND', phase: 'start', meta: { text: '' } },
      { type: 'FIND', phase: 'throw', payload: refused, error: true, meta: { text: '' } },
    ],
  ],
  [
    'an action with a promise as payload',
    () => findAtOnce('a', 2),
    [
      { type: 'FIND', phase: 'start', meta: { text: 'a', page: 2 } },
      { type: 'FIND', payload: ['a'], meta: { text: 'a', page: 2 } },
    ],
  ],
  [
    'a thunk that throws before it calls anything',
    () =>
      createActionThunk('READ', () => {
        throw refused;
      })(),
    [{ type: 'READ', phase: 'throw', payload: refused, error: true }],
  ],
])('dispatching %s', async (_, make, reached) => {
  const store = await recordingStore();
  const result = await store.dispatch(make());
  expect(store.getState()).toEqual(reached);
  expect(result).toBe(store.getState().at(-1));
});

test('a dispatched promise that fails hands its reason to whoever waits, and nothing to the reducers', async () => {
  const store = await recordingStore();
  await expect(store.dispatch(Promise.reject(refused))).rejects.toBe(refused);
  expect(store.getState()).toEqual([]);
});

test('a reducer gets each phase in its own handler, and keeps its state for all other actions', async () => {
  const seen = (phase: string) => (state: readonly string[]) => [...state, phase];
  const reducer = handleActions<readonly string[]>(
    { FIND: { next: seen('next'), throw: seen('throw') }, READ: seen('any') },
    [],
  );
  const store = await configureStore({ appReducer: reducer });
  const before = store.getState();
  store.dispatch({ type: 'constructor' });
  expect(store.getState()).toBe(before);

  await store.dispatch(find('a'));
  await store.dispatch(find(''));
  store.dispatch(createAction('FIND', () => refused)());
  await store.dispatch(createAction('READ', async () => 1)());
  expect(store.getState()).toEqual(['next', 'throw', 'throw', 'any', 'any']);
});

test('a handler compiles with nothing but the actions that are named for its reducer', () => {
  const handle = (_: string, { payload }: ActionOf<typeof find>) => payload.join();
  const reducer = handleActions<string, ActionOf<typeof find>>({ FIND: handle }, '');
  // @ts-expect-error
  handleActions<string, ActionOf<typeof find>>({ READ: () => '' }, '');
  // @ts-expect-error
  handleActions<string>({ FIND: handle }, '');
  expect(reducer(undefined, noop)).toBe('');
});

test('a response on which a reducer throws ends its action as a failure', async () => {
  const appReducer = handleActions<string>(
    {
      FIND: {
        start: () => 'processing',
        next: (_, { payload }) => String(Object(payload)[0].length),
        throw: () => 'error',
      },
    },
    '',
  );
  const store = await configureStore({ appReducer });
  const { error } = await store.dispatch(createAction('FIND', async () => [null])());
  expect([store.getState(), error]).toEqual(['error', true]);
});

describe('with a storage', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const storage = (load: () => Promise<SavedState>) => {
    const save = jest.fn(async (_state: object) => {});
    return { save, engine: debounceDecorator({ load, save }) };
  };
  const types = (state: object | undefined) => Array.isArray(state) && state.map(({ type }) => type);

  test('saves several actions at once, after the load, and announces it without saving again', async () => {
    let deliver: (saved: SavedState) => void = () => {};
    const { save, engine } = storage(() => new Promise((resolve) => (deliver = resolve)));
    const store = await recordingStore({ storageEngine: engine, storageBlacklistSaves: ['NOOP'] });

    store.dispatch({ type: 'EARLY' });
    await jest.advanceTimersByTimeAsync(5000);
    expect(save).not.toHaveBeenCalled();

    deliver({ favourites: [1] });
    await jest.advanceTimersByTimeAsync(0);
    store.dispatch({ type: 'LATE' });
    await jest.advanceTimersByTimeAsync(900);
    store.dispatch(noop);
    await jest.advanceTimersByTimeAsync(5000);
    expect(save.mock.calls.map(([state]) => types(state))).toEqual([['EARLY', STORAGE_LOAD, 'LATE']]);
    expect(types(store.getState())).toEqual(['EARLY', STORAGE_LOAD, 'LATE', 'NOOP', STORAGE_SAVE]);
  });

  test('runs on without saving when the storage refuses to be read', async () => {
    const { save, engine } = storage(() => Promise.reject(refused));
    const store = await recordingStore({ storageEngine: engine });
    store.dispatch(noop);
    await jest.advanceTimersByTimeAsync(5000);
    expect(types(store.getState())).toEqual(['NOOP']);
    expect(save).not.toHaveBeenCalled();
  });

  test('a whitelist alone decides when it is given', async () => {
    const { save, engine } = storage(async () => ({}));
    const store = await configureStore<object>({
      storageEngine: engine,
      storageWhitelistSaves: ['BUY'],
      storageBlacklistSaves: ['BUY'],
      initialState: {},
    });
    store.dispatch({ type: 'LOOK' });
    await jest.advanceTimersByTimeAsync(5000);
    expect(save).not.toHaveBeenCalled();
    store.dispatch({ type: 'BUY' });
    await jest.advanceTimersByTimeAsync(5000);
    expect(save).toHaveBeenCalledTimes(1);
  });
});
