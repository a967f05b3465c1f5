import { createLogger, Logger } from './logger';

const printed: unknown[][] = [];
beforeEach(() => {
  printed.length = 0;
  jest.spyOn(console, 'log').mockImplementation((...values) => void printed.push(values));
});
afterEach(() => {
  Logger.tempEnable('');
  jest.restoreAllMocks();
});

const plain = (value: unknown) => (typeof value === 'string' ? value.replace(/\u001b\[\d+m/g, '') : value);
const lines = () => printed.map((values) => values.map(plain));

test('a logger is silent until its channels are enabled, and then prints alone', () => {
  const cart = createLogger('shop.cart.reducer');
  const cartx = createLogger('shop.cartxreducer');
  const part = createLogger('tabs').createSubLogger('x');
  const all = () => [cart, cartx, part].forEach((logger) => logger.error('failed', 5));

  all();
  expect(lines()).toEqual([]);

  const restore = Logger.tempEnable('orbel:warn:*, orbel:error:[tabs]*');
  all();
  expect(lines()).toEqual([['orbel:error:[tabs][x]', 'failed', 5]]);

  const restoreAgain = cart.enable();
  expect([cart.silly.enabled(), cartx.error.enabled(), part.error.enabled()]).toEqual([true, false, false]);
  restoreAgain();
  expect(part.error.enabled()).toBe(true);
  restore();
  expect(part.error.enabled()).toBe(true);
});

test('an added level is there for later loggers', () => {
  Logger.addLevel('audit');
  expect(createLogger()).toHaveProperty('audit');
});

const print = (value: unknown) => {
  const logger = createLogger('secrets');
  logger.enable();
  logger.log(value);
  return printed[0]?.[1];
};

const failure = Object.assign(new Error('refused'), { newCart: { giftCards: ['6000'] } });
const loop: Record<string, unknown> = { nonce: 'n' };
loop.self = loop;

test.each([
  [
    'in any case and with "@"',
    { a: [{ '@AccessToken': 't', name: 'n' }] },
    { a: [{ '@AccessToken': '***', name: 'n' }] },
  ],
  ['whole records of gift cards', { giftCard: { balance: 5 } }, { giftCard: '***' }],
  ['a field that is written by its key', { fieldKey: 'ccCvv', value: '123' }, { fieldKey: 'ccCvv', value: '***' }],
  [
    'the key of a mail, and any token',
    { resetKey: 'k', meta: { token: 't' } },
    { resetKey: '***', meta: { token: '***' } },
  ],
  ['a bare card number', { payload: '4111111111111111' }, { payload: '***' }],
  ['an address with a token', ['https://a.example/pay?id=1&accessToken=t'], ['***']],
  ['one with blanks or hyphens', ['3782 822463 10005', '4111-1111-1111-1111'], ['***', '***']],
])('hides secrets: %s', (_, value, expected) => {
  expect(print(value)).toEqual(expected);
});

test('hides secrets: on errors and in records that hold themselves', () => {
  expect(print({ failure, loop })).toMatchObject({
    failure: { message: 'refused', newCart: { giftCards: '***' } },
    loop: { nonce: '***', self: { nonce: '***' } },
  });
  expect(failure.newCart.giftCards).toEqual(['6000']);
});

test('prints what holds no secret as the very same object, whatever it is', () => {
  const value = { password: '', at: new Date(), orderedAt: 1583464200000, fieldKey: 'email', value: 'a@b.c' };
  expect(print(value)).toBe(value);
  const unreadable = new Proxy(
    {},
    {
      ownKeys: () => {
        throw new Error('no');
      },
    },
  );
  expect(() => print(unreadable)).not.toThrow();
});
