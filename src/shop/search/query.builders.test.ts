import { defaultSearchDates } from '@/core/config/productTypeConfig.readers';
import { addDays } from '@/core/dates';
import { isDefaultSearch, makePDPQuery, makeSRPQuery } from './query.builders';

const days = () => {
  const dates = defaultSearchDates('SHOW');
  if (!dates) throw new Error('Shows have no default dates.');
  return dates;
};
const search = (endsLater = 0) => {
  const { startDate, endDate } = days();
  return makeSRPQuery({ productType: 'SHOW', startDate, endDate: addDays(endDate, endsLater) });
};

test.each([
  ['as the app starts with it', { ...search(), merchListName: 'Mobile Show Search' }, true],
  ['for one more day', { ...search(1), merchListName: 'Mobile Show Search' }, false],
  ['for a list that a link names', { ...search(), merchListName: 'short' }, false],
  ['for a category', { ...search(), merchListName: 'Mobile Show Search', category: 259 }, false],
])('a search %s is told from the default one', (_, query, expected) => {
  expect(isDefaultSearch(query)).toBe(expected);
});

test('the rooms of a hotel come cheapest first, and equal searches have one text for the cache', () => {
  const query = () => makePDPQuery({ productId: 201, productType: 'HOTEL', ...days() });
  expect(query()).toMatchObject({ productId: '201', sort: { '@By': 'PRICE' }, includeUnavailable: true });
  expect(JSON.stringify(query())).toBe(JSON.stringify(query()));
  expect(makePDPQuery({ productId: 101, ...days(), includeUnavailable: false })).toMatchObject({
    sort: undefined,
    includeUnavailable: false,
  });
});
