import { transformSearchResults } from './results';

test('what the service sends in place of a list of nights, or of rows, counts as none', () => {
  const OrderItem = [
    { '@ItemId': 'a', Availability: null },
    { '@ItemId': 'b', Availability: [{ Quantity: 1 }] },
  ];
  const resultOf = (Results: object) =>
    transformSearchResults({}, JSON.parse(JSON.stringify({ SearchResponse: { Results } })));
  expect(resultOf({ OrderItem, RefInfo: {} }).orderItems).toEqual([{ '@ItemId': 'a' }, OrderItem[1]]);
  expect(resultOf({ OrderItem: null, RefInfo: {} }).orderItems).toEqual([]);
});
