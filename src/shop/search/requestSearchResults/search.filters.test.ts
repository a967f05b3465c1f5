import { hotelAreas, hotelOperators, restaurantAreas, venues } from '@/core/config/marketData';
import { countItems } from '@/experiments/snippets/extras/search/searchResults.filtering';
import { getRelativePath, isAbsoluteUrl } from '@/experiments/snippets/extras/web/webPages';
import { groupCategories } from './search.categories';
import { filterItems } from './search.filtering';
import { filterDefinitions, type FilteredItem } from './search.filters';
import { encodeProductName, removeTags } from './search.text';

const entrees = (Value: string) => ({ Content: { Details: { Detail: [{ Name: 'Entrees from', Value }] } } });
const abbreviated = restaurantAreas.find(({ label, value }) => label !== value);

/** The options of a category that an item passes, "any" aside. */
test.each<[string, string, FilteredItem, string[]]>([
  ['a price on a bound belongs to the band above', 'SHOWPRICES', { ProductPriceFull: 55 }, ['55to100']],
  ['no price counts as 0', 'TOURPRICES', { ProductPriceFull: null }, ['upto99']],
  ['an unknown price passes none', 'TOURPRICES', {}, []],
  ['hotel bands hold one another', 'HOTELPRICES', { ProductPriceFull: 300 }, ['300anddown', '400anddown']],
  ['entrees on a bound belong to both', 'RESTAURANTPRICES', entrees('$25'), ['15to25', '25to35']],
  ['entrees without a word count as cheap', 'RESTAURANTPRICES', { Content: {} }, ['0to15']],
  ['entrees in words pass none', 'RESTAURANTPRICES', entrees('varies'), []],
  ['guest ratings are thresholds', 'GUESTRATING', { CustomerRating: '4.5' }, ['4stars', '3stars', '2stars', '1star']],
  ['a hotel without a rating', 'HOTEL_GUEST_RATING', { CustomerRating: '' }, ['zeroToOne']],
  ['half a star counts down', 'STAR_RATING', { Rating: 4.5 }, ['4stars']],
  ['transportation as a list', 'TRANSPORTATION', { TransportationType: 'Race Car,Bus' }, ['bus', 'racecar']],
  ['transportation as a part of a word', 'TRANSPORTATION', { TransportationType: 'Boats' }, []],
  ['an area by its short form', 'LOCATION', { LocatedWithin: abbreviated?.value }, [String(abbreviated?.label)]],
  [
    'an operator by its code',
    'PROVIDER',
    { Provider: { Name: `x${hotelOperators[0].code.toUpperCase()}` } },
    [hotelOperators[0].id],
  ],
  ['a hotel by its area', 'HOTEL_LOCATION', { Content: { LocatedWithin: hotelAreas[3].label } }, [hotelAreas[3].id]],
  ['a restaurant by its venue', 'HOTEL', { '@PropertyName': venues[41] }, [venues[41]]],
])('filter options: %s', (_, category, item, ids) => {
  const options = Object.keys(filterDefinitions[category] ?? {}).filter((id) => id !== 'any');
  expect(options.filter((id) => filterItems([item], [{ category, id }]).length)).toEqual(ids);
});

const item = (ProductPriceFull: number, CustomerRating: number, ...ProductCategoryIds: number[]) => ({
  ProductPriceFull,
  CustomerRating,
  ProductCategoryIds,
});
const items = [item(40, 3, 1), item(80, 4, 1, 2), item(120, 5, 2)];
const category = (id: number) => ({
  name: '',
  condition: (row: FilteredItem) => !!row.ProductCategoryIds?.includes(id),
});
const extra = { AMENITIES: { 1: category(1), 2: category(2) }, SHOWCATEGORIES: { 1: category(1), 2: category(2) } };

test.each([
  ['one of a category is enough', 'SHOWPRICES 0to55, SHOWPRICES 55to100', [40, 80]],
  ['each category counts', 'SHOWPRICES 0to55, SHOWPRICES 55to100, GUESTRATING 4stars', [80]],
  ['every amenity counts', 'AMENITIES 1, AMENITIES 2', [80]],
  ['one genre is enough', 'SHOWCATEGORIES 1, SHOWCATEGORIES 2', [40, 80, 120]],
  ['nothing belongs to a category that the response lacks', 'SHOWCATEGORIES 77', []],
  ['an unknown word hides nothing', 'TRANSPORTATION zeppelin', [40, 80, 120]],
])('filters: %s', (_, checked, prices) => {
  const filters = checked.split(', ').map((text) => {
    const [name = '', id = ''] = text.split(' ');
    return { category: name, id };
  });
  expect(filterItems(items, filters, extra).map(({ ProductPriceFull }) => ProductPriceFull)).toEqual(prices);
});

test('a price range includes both ends, and is nothing without them', () => {
  const within = (options?: { min: number; max: number }) =>
    filterItems(items, [{ category: 'SHOWPRICES', id: 'priceRange', options }]).length;
  expect([within({ min: 40, max: 80 }), within({ min: 41, max: 79 }), within()]).toEqual([2, 0, 0]);
});

test('a count replaces the choice of its category, but adds to the amenities', () => {
  const cheap = { category: 'SHOWPRICES', id: '0to55' };
  expect(countItems(items, [cheap], { category: 'SHOWPRICES', id: '55to100' }, extra)).toBe(1);
  expect(countItems(items, [{ category: 'AMENITIES', id: 1 }], { category: 'AMENITIES', id: 2 }, extra)).toBe(1);
});

test('the categories of the service are choices in the order of their ranks', () => {
  const categories = [
    { '@Name': 'Magic', '@GroupId': 9, '@Rank': '10' },
    { '@Name': 'Comedy', '@GroupId': 9, '@Rank': 3 },
    { '@Name': 'of a group that nobody knows', '@GroupId': 8, '@Rank': 1 },
  ];
  const { SHOWCATEGORIES: choices = [] } = groupCategories(categories, [{ '@Id': 9, '@Name': 'Genre' }], 'SHOW', {
    Genre: 'SHOWCATEGORIES',
  });
  expect(choices.map((choice) => choice['@Name'])).toEqual(['All Categories', 'Comedy', 'Magic']);
});

test('names and addresses', () => {
  expect(["Tom & Ann's Show", 'A  B', undefined].map((name) => encodeProductName(name))).toEqual([
    'tom-anns-show',
    'a-b',
    '',
  ]);
  expect(['App://host/x', '//host/x', '/x'].map(isAbsoluteUrl)).toEqual([true, true, false]);
  expect(['https://host/a/b?c=/d', '//host'].map(getRelativePath)).toEqual(['/a/b?c=/d', '/']);
  expect(removeTags('<b>Now</b> 2 < 3<br/>')).toBe('Now 2 < 3');
});
