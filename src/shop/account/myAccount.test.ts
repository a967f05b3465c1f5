import { openShop } from '@/app/openShop';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { setLowestPriceSeen, updateMyAccountStatus } from './myAccount.actions';
import { myAccountReducer, type AccountState } from './myAccount.reducer';
import { getFilteredOrders } from './myAccount.selectors';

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
  const orders = { orderItems: { '@Id': '1', OrderItems: { OrderItem: [past, next, next] } } };
  const { dispatch, getState } = await openShop();
  dispatch({ type: STORAGE_LOAD, payload: { myAccount: { orders } } });
  expect(getFilteredOrders(getState())).toHaveLength(2);
  expect(getFilteredOrders(getState(), { showPastOrders: true })).toEqual([
    { '@Id': '1', OrderItems: { OrderItem: past } },
  ]);
});
