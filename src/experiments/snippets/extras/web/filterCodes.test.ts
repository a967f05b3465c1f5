import { venues } from '@/core/config/marketData';
import { filterCodeCrack, restaurantValueToFilterMap, valueToFilterMap } from './filterCodes';

test('filters in one number', () => {
  expect([1, 2, 3, 105, 138, '26', 'x'].map(filterCodeCrack)).toEqual([
    [0],
    [2],
    [3],
    [3, 5, 7],
    [2, 3, 23],
    [2, 13],
    [],
  ]);
  expect([valueToFilterMap[23], restaurantValueToFilterMap[19], restaurantValueToFilterMap[367]]).toEqual([
    { type: 'GUESTRATING', id: '4stars' },
    { type: 'RESTAURANTPRICES', id: '35andup' },
    { type: 'HOTEL', id: venues.at(-1) },
  ]);
});
