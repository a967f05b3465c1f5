import { STORAGE_LOAD } from '@/core/persistence/notices';
import type { AppState } from '@/core/store/state';
import { openShop } from '@/testing/openShop';
import { setLowestPriceSeen, updateMyAccountStatus } from './myAccount.actions';
import { myAccountReducer } from './myAccount.reducer';
import { getFilteredOrders } from './myAccount.selectors';
import type { AccountState } from './myAccount.types';

const initial = myAccountReducer(undefined, { type: '@@INIT' });

test('requests that ended with the app are not waited for after a restart', () => {
  const saved: AccountState = {
    ...initial,
    accessToken: 'a',
    status: 'processing',
    userProfile: { '@FirstName': 'Ann', status: 'processing' },
    orders: { status: 'complete', orderItems: [] },
    password: { status: 'processing' },
    memberDealsSignup: { status: 'processing' },
  };
  expect(myAccountReducer(saved, { type: STORAGE_LOAD })).toEqual({
    ...saved,
    status: 'initial',
    userProfile: { '@FirstName': 'Ann', status: 'initial' },
    password: { status: 'initial' },
    memberDealsSignup: { status: 'initial' },
  });
});

test('the lowest price of a product type stays, and one without a price is refused', () => {
  const seen = [120, 95, 130].reduce(
    (state, price) => myAccountReducer(state, setLowestPriceSeen({ productType: 'SHOW', price })),
    initial,
  );
  expect(seen.lowestPriceSeen).toEqual({ SHOW: 95 });
  expect(() => setLowestPriceSeen({ productType: 'SHOW', price: 0 })).toThrow('Undefined productType or price');
});

test('an experiment cannot put the account into a status that no screen knows', () => {
  const unknown: string = 'gone';
  expect(myAccountReducer(initial, { ...updateMyAccountStatus('complete'), payload: unknown })).toBe(initial);
});

test('one order that the service sent without a list has a record for each item', async () => {
  const item = (end: string) => ({ ProductInfo: { '@EventEndDate': end } });
  const [past, next] = [item('2020-03-05T19:30:00'), item('2099-03-05T19:30:00')];
  const undated = {};
  const orders = { orderItems: { '@Id': '1', OrderItems: { OrderItem: [past, next, undated] } } };
  const { dispatch, getState } = await openShop();
  dispatch({ type: STORAGE_LOAD, payload: { myAccount: { orders } } });
  expect(getFilteredOrders(getState())).toHaveLength(2);
  expect(getFilteredOrders(getState(), { showPastOrders: true })).toEqual([
    { '@Id': '1', OrderItems: { OrderItem: past } },
  ]);
});

test.each([
  ['a show, an hour after its end', 'SHOW', '2020-03-05T19:30:00', '2020-03-05T21:00:00', true],
  ['a ticket for the whole day', 'ATTRACTION', '2020-03-05T00:00:00', '2020-03-05T00:00:00', false],
  ['a ticket for the day before', 'ATTRACTION', '2020-03-04T00:00:00', '2020-03-04T00:00:00', true],
  ['a hotel stay on the day of departure', 'Hotel', '2020-03-03T00:00:00', '2020-03-05T00:00:00', false],
  ['a package on the day of the flight home', 'Air/Hotel Package', '2020-03-03T00:00:00', '2020-03-05T00:00:00', false],
  ['a hotel stay that ended the day before', 'Hotel', '2020-03-01T00:00:00', '2020-03-04T00:00:00', true],
])('past orders late in the evening: %s', async (_, type, start, end, isPast) => {
  jest.useFakeTimers({ now: new Date('2020-03-05T22:00:00-08:00') });
  const ProductInfo = { '@ProductType': type, '@EventDate': start, '@EventEndDate': end };
  const orders = { orderItems: [{ OrderItems: { OrderItem: { ProductInfo } } }] };
  const state = { myAccount: { orders } } as unknown as AppState;
  expect(getFilteredOrders(state, { showPastOrders: true })).toHaveLength(isPast ? 1 : 0);
  expect(getFilteredOrders(state)).toHaveLength(isPast ? 0 : 1);
  // Without another response.
  jest.setSystemTime(new Date('2020-03-06T10:00:00-08:00'));
  expect(getFilteredOrders(state)).toEqual([]);
  jest.useRealTimers();
});
