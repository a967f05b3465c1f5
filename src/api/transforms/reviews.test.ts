import { _transformRatingDistribution, _transformReviewStatistics } from './reviews';

test('ratings that nobody gave count 0 and follow the others', () => {
  const given = [5, 3].map((RatingValue) => ({ RatingValue, Count: 2 }));
  expect(_transformRatingDistribution(given)?.map(({ RatingValue, Count }) => [RatingValue, Count])).toEqual([
    [5, 2],
    [3, 2],
    [1, 0],
    [2, 0],
    [4, 0],
  ]);
  expect(_transformRatingDistribution(undefined)).toBeUndefined();
});

test.each(['on the statistics', 'beside them'])('the order of further ratings stands %s', (place) => {
  const order = { SecondaryRatingsAveragesOrder: ['View', 'Sound'] };
  const SecondaryRatingsAverages = { Sound: { AverageRating: 4 } };
  const inside = place === 'on the statistics';
  const entry = { Id: 1, ReviewStatistics: { SecondaryRatingsAverages, ...(inside && order) }, ...(!inside && order) };
  expect(_transformReviewStatistics([entry]).Products[1]?.ReviewStatistics.SecondaryRatingsAverages).toEqual({
    View: '',
    Sound: '4.0',
  });
});
