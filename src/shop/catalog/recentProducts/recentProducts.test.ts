import type { Id } from '@/api/types/values';
import { openShop } from '@/testing/openShop';
import { addRecentProduct, getRecentProductsList, saveNewRecentProductsMax } from './recentProducts.actions';

const openRecent = async () => {
  const { dispatch, getState } = await openShop();
  const recent = () => getState().browse.recentProducts;
  return { dispatch, recent, ids: () => recent().products.map(({ productId }) => productId) };
};

test.each<[string, Id[], number[]]>([
  ['the latest is first, and none is there twice', [1, 2, 1], [1, 2]],
  ['a text counts as its number', ['3', 3, '3'], [3]],
  ['the oldest goes once there are seven', [1, 2, 3, 4, 5, 6, 7], [7, 6, 5, 4, 3, 2]],
  ['what is no product stays out', [1, 'paper-comet', ''], [1]],
])('of recent products: %s', async (_, seen, expected) => {
  const { dispatch, ids } = await openRecent();
  for (const productId of seen)
    dispatch(addRecentProduct({ productId, startDate: '2027-03-05', endDate: '2027-03-06' }));
  expect(ids()).toEqual(expected);
  dispatch(saveNewRecentProductsMax(2));
  expect(ids()).toEqual(expected.slice(0, 2));
});

test('what is shown of them is what can still be bought', async () => {
  const { dispatch, recent } = await openRecent();
  for (const productId of [201, 604, 101]) dispatch(addRecentProduct({ productId }));
  await dispatch(getRecentProductsList({ products: recent().products }));
  expect(recent().fetchState).toBe('complete');
  expect(recent().productsData.map(({ productName }) => productName)).toEqual(['Paper Comet', 'Quiet Fox']);

  sandbox.controls.addFault({ call: 'requestCatalog', hangUp: true });
  await dispatch(getRecentProductsList({ products: [{ productId: 102 }] }));
  expect([recent().fetchState, recent().productsData.length]).toEqual(['networkError', 2]);
});
