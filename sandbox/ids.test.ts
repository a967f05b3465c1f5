/*
 * Checks that `itemIdOf` and `readItemId` undo each other for tickets, rooms and member deals, and
 * that other text is refused.
 */
import { type Item, itemIdOf, readItemId } from './ids';

const tickets: Item = { sku: 1011, start: '2027-03-05T19:30:00', quantity: 2, owner: '3f9a' };
const rooms: Item = {
  sku: 2011,
  start: '2027-03-05T00:00:00',
  end: '2027-03-07T00:00:00',
  quantity: 2,
  rooms: [
    { adults: 2, childAges: [7] },
    { adults: 2, childAges: [] },
  ],
  owner: '3f9a',
};

test.each([
  ['tickets', tickets, '1011.202703051930.2.3f9a'],
  ['rooms', rooms, '2011.20270305.20270307.2+7_2.3f9a'],
  ['a member deal under a new lock', { ...tickets, memberDeal: true, renewal: 2 }, '1011.202703051930.2.3f9a-md~2'],
])('an item id says all about %s', (_, item, id) => {
  expect(itemIdOf(item)).toBe(id);
  expect(readItemId(id)).toEqual(item);
});

test('any other text names no item', () => {
  // This has the form that `equivalencyKeyOf` gives: the leading K and the missing dots match
  // neither id pattern.
  expect(readItemId('K1011202703051930')).toBeUndefined();
});
