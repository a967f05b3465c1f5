import { getPacificOrbelDate } from '@/core/dates';
import { MILLIS_IN } from '@/core/util/time';
import { ratingSelector, shouldShowTimer } from './productTypeConfig.readers';

test('only the first row within a day of its deadline counts down, also once that has passed', () => {
  const within = (hours: number, shown: number, type: 'SHOW' | 'SPA' = 'SHOW') =>
    shouldShowTimer(getPacificOrbelDate({ offsetMilliseconds: hours * MILLIS_IN.h }), shown, type);
  expect([within(23, 0), within(-1, 0)]).toEqual([true, true]);
  expect([within(23, 1), within(25, 0), within(23, 0, 'SPA')]).toEqual([false, false, false]);
});

test('a rating gets the word of the highest level that it is above', () => {
  expect([9.7, 9.5, 6, 0].map((rating) => ratingSelector('HOTEL', rating))).toEqual([
    'Exceptional',
    'Wonderful',
    undefined,
    undefined,
  ]);
  expect(ratingSelector('SHOW', 9)).toBeUndefined();
});
