import { CONSTANTS } from '@/shop/catalog/requestMerchList/requestMerchList.constants';
import { getDistinctMerchListItemIds } from '@/shop/catalog/requestMerchList/requestMerchList.selectors';
import { openShop } from '@/testing/openShop';
import {
  getDateRangeByMerchListCode,
  getMerchListFactory,
  getProductRefInfoByRank,
  getRankedRefProductsByMerchListCodes,
  getRankedRefProductsForNestedMerchList,
  isFetching,
} from './requestMerchList.selectors';

const item = (id: number, rank: number, start?: string) => ({
  '@ProductId': id,
  '@Rank': rank,
  ...(start && { '@StartDate': start }),
});

const list = (code: string, ...items: ReturnType<typeof item>[]) => ({ '@Code': code, Items: { Item: items } });

const week = list('week', item(2, 3, '2027-03-09'), item(1, 2, '2027-03-07'), item(2, 1, '2027-03-08'));
const groups = { '@Code': 'groups', Children: { MerchandisingResult: [week, list('empty')] } };
const refInfoById = { 1: { '@Id': 1 }, 2: { '@Id': 2 } };

const answerWith = (merchListsByCode: object) => ({
  type: CONSTANTS.GET_MERCH_LIST,
  payload: { merchListsByCode, refInfoById },
});

const holding = async (merchListsByCode: object) => {
  const { dispatch, getState } = await openShop();
  dispatch(answerWith(merchListsByCode));
  return getState();
};

test('lists come in one by one, a cross-sell list like any other, and stay when a request fails', async () => {
  const { dispatch, read } = await openShop();
  expect(read(isFetching)).toBe(true);
  dispatch(answerWith({ a: week, b: week }));
  dispatch(answerWith({ a: groups }));
  dispatch({ type: CONSTANTS.GET_CROSS_SELL, payload: { crossSellByCode: { c: week }, refInfoById: {} } });
  const held = read(({ merchList }) => merchList);
  expect(held.merchListsByCode).toEqual({ a: groups, b: week, c: week });
  dispatch({ type: CONSTANTS.GET_CROSS_SELL, phase: 'throw', payload: new Error() });
  expect(read(({ merchList }) => merchList)).toEqual({ ...held, fetchState: 'error' });
});

test('a list names each product once: in its own order, or by the best rank', async () => {
  const state = await holding({ week, groups });
  expect(getDistinctMerchListItemIds(state, 'week')).toEqual([2, 1]);
  expect(getProductRefInfoByRank(state, 'week')).toEqual([{ '@Id': 2 }, { '@Id': 1 }]);
  expect(getRankedRefProductsByMerchListCodes(state)).toEqual({ week: { items: [{ '@Id': 2 }, { '@Id': 1 }] } });
  expect(getRankedRefProductsForNestedMerchList(state)('groups')).toMatchObject([
    { code: 'week', items: [{ '@Id': 2 }, { '@Id': 1 }] },
    { code: 'empty', items: [] },
  ]);
  expect(getMerchListFactory(state)('groups')).toMatchObject({
    items: [{ code: 'week', items: [{ '@Rank': 3, refInfo: { '@Id': 2 } }, {}, {}] }, { items: [] }],
  });
  expect(getMerchListFactory(state)('other')).toEqual([]);
});

test('the days of a list are found wherever it stands', async () => {
  const state = await holding({ groups });
  const days = (merchListCode: string) => getDateRangeByMerchListCode(state, { merchListCode });
  expect(days('week')).toEqual({ startDate: '2027-03-07', endDate: '2027-03-09' });
  expect([days('empty'), days('other')]).toEqual([{}, {}]);
});
