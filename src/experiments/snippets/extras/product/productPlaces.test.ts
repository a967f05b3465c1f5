import type { ProductSummary } from '@/api/types/productSummaries';
import { getDistanceFromLatLonInMi, getProductLocations } from './productPlaces';

test.each<[ProductSummary, string[]]>([
  [{ ProductTypeCode: 'SHOW', PropertyName: 'House', Locations: 'A, B' }, ['House']],
  [{ ProductTypeCode: 'SHOW', PropertyName: '', Location: 'Street' }, ['Street']],
  [{ ProductTypeCode: 'TOUR', Locations: 'A, B', Location: 'C' }, ['A', 'B']],
  [{ ProductTypeCode: 'TOUR', Locations: ['A, B'] }, ['A, B']],
  [{ ProductTypeCode: 'TOUR', Locations: [], Location: 'C' }, ['C']],
  [{ ProductTypeCode: 'TOUR', Locations: 'NO LOC', Location: 'NO LOC' }, []],
  [{}, []],
])('%j takes place at %j', (product, places) => {
  expect(getProductLocations(product)).toEqual(places);
  expect(getProductLocations(product)).toBe(getProductLocations(product));
});

test('measures distances over the globe', () => {
  expect(getDistanceFromLatLonInMi(10, 20, 11, 20)).toBe('69.50');
  expect(getDistanceFromLatLonInMi(10, 20, 10, 20)).toBe('0.00');
  expect(getDistanceFromLatLonInMi(60, 179.5, 60, -179.5)).toBe('34.75');
});
