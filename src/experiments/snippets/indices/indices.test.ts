import { isFetching } from '@/shop/catalog/catalogData/catalogData.selectors';
import { actionCreators } from './actions.barrel';
import { selectors } from './selectors.barrel';

test.each([
  ['actions', actionCreators],
  ['selectors', selectors],
])('every name of the %s gives something, and none can be changed', (_, index) => {
  const members = { ...index };
  expect(Object.entries(members).filter(([, member]) => member === undefined)).toEqual([]);
  Object.assign(index, Object.fromEntries(Object.keys(members).map((name) => [name, null])));
  expect({ ...index }).toEqual(members);
});

test('a name that several modules use is known by its module', () => {
  expect(selectors.catalogDataIsFetching).toBe(isFetching);
  expect([selectors.isFetching, selectors.toString]).toEqual([undefined, undefined]);
});
