import { categoryIdSelector } from './productTypeConfig.readers';

test('a type that has no categories to search by is searched by its default one', () => {
  expect(categoryIdSelector('SHOW', ['263'])).toEqual(['']);
  expect(categoryIdSelector('CAR', [263])).toBeUndefined();
});
