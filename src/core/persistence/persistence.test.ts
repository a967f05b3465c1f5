import { CookieJar } from '@/core/environment/cookies';
import { MILLIS_IN } from '@/core/util/time';
import { delay } from '@/core/util/timing';
import { deviceStorage } from '@/platform/deviceStorage';
import { debounceDecorator } from './debounceDecorator';
import { expiryDecorator } from './expiryDecorator';
import { hybridStorageEngine, type PartitionStorage } from './hybridStorageEngine';
import { migrationDecorator } from './migrationDecorator';
import { sealedStorage } from './sealedStorage';

const session = { _medium: { session: true } };
const local = { _medium: { session: false } };
const persistence = {
  defaults: { _exp: '30d' },
  versionKey: 'meta.state.version',
  expiresKey: 'meta.persistence.expires',
  stateConfig: {
    myAccount: session,
    favoritedProducts: session,
    cart: { '@CartId': { _medium: { session: false, cookie: 'CART_UUID' } }, Total: session },
    browse: { skuSeating: local },
    transition: { theme: { _medium: true } },
    ui: { forms: { guestInfo: session }, searchWidget: { SHOW: { _medium: { isDay: true } } } },
  },
};

/** The engine as one start of the app builds it. */
const startApp = (storage: PartitionStorage = deviceStorage) =>
  migrationDecorator(
    expiryDecorator(hybridStorageEngine('shop', persistence, {}, storage, sealedStorage(storage)), persistence),
    0,
    persistence.versionKey,
  );

/** Saves a state the way a running app does: after its load. */
const runAndSave = async (state: object, storage?: PartitionStorage) => {
  const engine = startApp(storage);
  await engine.load();
  await engine.save(state);
};

beforeEach(async () => {
  await deviceStorage.removeItem('shop');
  await deviceStorage.removeItem('shop-session');
});
afterEach(() => jest.useRealTimers());

const state = {
  myAccount: { accessToken: 'token-1', orders: { data: [{ '@Id': 1 }, { '@Id': 2 }] } },
  favoritedProducts: [9, 3, 7],
  cart: { '@CartId': 'cart-1', Total: 12.5, status: 'created' },
  browse: { skuSeating: { seats: Object.fromEntries(Array.from({ length: 99 }, (_, i) => [`seat ${i}`, { i }])) } },
  transition: { theme: null, currentRoute: 'Home' },
  ui: { forms: { guestInfo: { values: { 'Global.FirstName': 'Ann', password: 'hunter2' }, errors: {} } } },
};

test('the chosen paths come back at the next start, and only they', async () => {
  await runAndSave(state);

  expect(await startApp().load()).toEqual({
    myAccount: state.myAccount,
    favoritedProducts: [9, 3, 7],
    cart: { '@CartId': 'cart-1', Total: 12.5 },
    browse: state.browse,
    ui: { forms: { guestInfo: { values: { 'Global.FirstName': 'Ann' }, errors: {} } } },
  });
  expect(new CookieJar().get('CART_UUID')).toBe('cart-1');

  await runAndSave({ ...state, favoritedProducts: [] });
  expect(await startApp().load()).toMatchObject({ favoritedProducts: [] });
});

test('the device holds the session unreadable, and the password not at all', async () => {
  const texts: string[] = [];
  await runAndSave(state, {
    ...deviceStorage,
    setItem: (key, text) => {
      texts.push(text);
      return deviceStorage.setItem(key, text);
    },
  });

  expect(texts).toHaveLength(2);
  expect(texts.join()).toContain('cart-1');
  expect(texts.join()).not.toMatch(/token-1|Ann|hunter2/);
});

test('a day is kept as such, for a phone that has changed its time zone meanwhile', async () => {
  const SHOW = new Date(2027, 2, 10).getTime();
  await runAndSave({ ui: { searchWidget: { SHOW } } });
  expect(await deviceStorage.getItem('shop')).toContain('"SHOW":"2027-03-10"');
  expect(await startApp().load()).toEqual({ ui: { searchWidget: { SHOW } } });
});

test('what was saved counts for 30 days after the last save', async () => {
  await runAndSave(state);
  const savedAt = Date.now();

  jest.spyOn(Date, 'now').mockReturnValue(savedAt + 29 * MILLIS_IN.d);
  expect(await startApp().load()).toMatchObject({ cart: { Total: 12.5 } });
  jest.spyOn(Date, 'now').mockReturnValue(savedAt + 31 * MILLIS_IN.d);
  expect(await startApp().load()).toEqual({});
  jest.restoreAllMocks();
});

test('what an older app saved is brought into the present form, one version after the other', async () => {
  const older = { load: async () => ({ 'meta.state.version': 1, steps: '' }), save: async () => {} };
  const migrations = [4, 3, 1, 2].map((version) => ({
    version,
    migrate: (saved: object) => ({ steps: `${Reflect.get(saved, 'steps')}${version}` }),
  }));
  expect(await migrationDecorator(older, 3, undefined, migrations).load()).toEqual({ steps: '23' });
});

test.each([
  ['is no JSON', 'shop', '{"cart":{"@Car', { favoritedProducts: [9, 3, 7] }, 'cart.@CartId'],
  [
    'cannot be opened',
    'shop-session',
    'c2VhbGVkIGJ5IGFub3RoZXIgZGV2aWNl',
    { cart: { '@CartId': 'cart-1' } },
    'myAccount',
  ],
])('an entry that %s is left out and later replaced', async (_, key, text, rest, lost) => {
  await runAndSave(state);
  await deviceStorage.setItem(key, text);

  const saved = await startApp().load();
  expect(saved).toMatchObject(rest);
  expect(saved).not.toHaveProperty(lost);

  await runAndSave(state);
  expect(await startApp().load()).toHaveProperty(lost);
});

test('a full storage fails the save, and the next one goes through', async () => {
  let isFull = true;
  const engine = startApp({
    ...deviceStorage,
    setItem: (key, text) => (isFull ? Promise.reject(new Error('full')) : deviceStorage.setItem(key, text)),
  });
  await engine.load();

  await expect(engine.save(state)).rejects.toThrow('full');
  isFull = false;
  await engine.save(state);
  expect(await startApp().load()).toMatchObject({ cart: { '@CartId': 'cart-1' } });
});

test('what has not changed is not written again', async () => {
  const written: string[] = [];
  const storage: PartitionStorage = {
    ...deviceStorage,
    setItem: async (key, text) => {
      written.push(key);
      await deviceStorage.setItem(key, text);
    },
  };
  await runAndSave(state, storage);
  const engine = startApp(storage);
  const saved = await engine.load();

  await engine.save(saved);
  expect(written).toEqual(['shop', 'shop-session']);
  await engine.save({ ...saved, favoritedProducts: [] });
  expect(written).toEqual(['shop', 'shop-session', 'shop-session']);
});

test('a storage slower than the shopper gets one save at a time, and then the latest', async () => {
  jest.useFakeTimers();
  const written: object[] = [];
  const save = async (latest: object) => {
    await delay(5000);
    written.push(latest);
  };
  const engine = debounceDecorator({ load: async () => ({}), save });

  for (const n of [1, 2, 3, 4]) {
    engine.save({ n }).catch(() => undefined);
    await jest.advanceTimersByTimeAsync(1500);
  }
  await jest.advanceTimersByTimeAsync(20_000);
  expect(written).toEqual([{ n: 1 }, { n: 4 }]);
});

describe('when a state is saved', () => {
  const { AppState } = jest.requireActual<typeof import('react-native')>('react-native');
  const leaveApp = () => {
    AppState.currentState = 'background';
    const change = jest.mocked(AppState.addEventListener).mock.calls.map(([, listener]) => listener);
    change.forEach((listener) => listener('background'));
  };
  const start = () => {
    const save = jest.fn(async (_state: object) => undefined);
    return { save, engine: debounceDecorator({ load: async () => ({}), save }) };
  };
  beforeEach(() => {
    jest.useFakeTimers();
    AppState.currentState = 'active';
    jest.spyOn(AppState, 'addEventListener');
  });
  afterEach(() => jest.restoreAllMocks());

  test('of several in quick succession only the last one is, a second after its request', async () => {
    const { save, engine } = start();
    const first = engine.save({ n: 1 });
    jest.advanceTimersByTime(400);
    const second = engine.save({ n: 2 });
    await expect(first).rejects.toThrow('Debounced, newer action pending');
    jest.advanceTimersByTime(999);
    expect(save).not.toHaveBeenCalled();
    jest.advanceTimersByTime(1);
    await second;
    expect(save.mock.calls).toEqual([[{ n: 2 }]]);
  });

  test('changes that keep coming wait five seconds at most', async () => {
    const { save, engine } = start();
    for (let n = 0; n < 14; n++) {
      engine.save({ n }).catch(() => undefined);
      await jest.advanceTimersByTimeAsync(800);
    }
    expect(save.mock.calls).toEqual([[{ n: 6 }], [{ n: 13 }]]);
  });

  test('it is at once when the app is left, and again when that has failed', async () => {
    const { save, engine } = start();
    save.mockRejectedValueOnce(new Error('full'));
    const saved = engine.save({ n: 1 });
    leaveApp();
    await jest.advanceTimersByTimeAsync(0);
    expect(save).toHaveBeenCalledTimes(1);
    leaveApp();
    await saved;
    expect(save).toHaveBeenCalledTimes(2);
  });
});
