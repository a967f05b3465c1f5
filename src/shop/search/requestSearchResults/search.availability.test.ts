import { withNewAvailability } from './search.availability';

const record = (Id: number, ...days: number[]) => ({
  Product: { Id },
  Availability: days.map((Day) => ({ Year: 2027, Month: 3, Day })),
});
const held = [record(1, 5, 6), record(2, 7)];

test.each([
  ['the same again', [5, 11], held, ['1: 5,6', '2: 7']],
  ['a day that has sold out', [5, 11], [record(1, 6), record(2, 7)], ['1: 6', '2: 7']],
  ['a product that has sold out', [5, 11], [record(1, 5)], ['1: 5']],
  ['days that overlap with the held ones', [6, 12], [record(1, 12)], ['1: 5', '1: 12']],
  ['no dates at all', [5, 11], [undefined, undefined], []],
])('after a response with %s', (_, [first, last], added, expected) => {
  const query = { startDate: `2027-03-0${first}`, endDate: `2027-03-${last}` };
  const rows = [{ '@ProductId': 1 }, { '@ProductId': '2' }];
  const texts = withNewAvailability(held, added, rows, query).map(
    (left) => `${left?.Product?.Id}: ${left?.Availability?.map(({ Day }) => Day)}`,
  );
  expect(texts).toEqual(expected);
});

test('a response leaves the days of other products alone', () => {
  expect(withNewAvailability(held, [record(3, 5)], [{ '@ProductId': 3 }])).toEqual([...held, record(3, 5)]);
});
