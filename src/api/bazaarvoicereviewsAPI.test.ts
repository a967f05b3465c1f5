import { getProductReviews, getReviewStatistics } from './bazaarvoicereviewsAPI';

const { controls } = sandbox;

const queries = () => controls.requests().map(({ query }) => query);

test('a product has its latest reviews, its figures and counts of phrases', async () => {
  const { TotalResults, Products } = await getProductReviews({ productId: 101, phrases: ['show', 'a&limit=9'] });
  expect(TotalResults).toBe(20);
  expect(Products?.[101]).toMatchObject({
    TotalReviewCount: 1876,
    AverageOverallRating: expect.stringMatching(/^\d\.\d$/),
    Phrases: { show: expect.any(Number), 'a&limit=9': 0 },
    ReviewStatistics: { RatingDistribution: expect.arrayContaining([expect.objectContaining({ RatingValue: 1 })]) },
  });
  expect(Products?.[101]?.Reviews).toHaveLength(20);
  expect(queries()).toMatchObject([{ limit: '20' }, { Search: 'show' }, { Search: 'a&limit=9', limit: '1' }]);
});

test.each([
  ['one product', 7, undefined, [['7', '1']]],
  [
    'a small limit',
    [1, 2, 3],
    2,
    [
      ['1,2', '2'],
      ['3', '2'],
    ],
  ],
  [
    'no limit at all',
    [1, 2],
    0,
    [
      ['1', '1'],
      ['2', '1'],
    ],
  ],
])('statistics are requested in groups: %s', async (_, productId, limit, groups) => {
  await getReviewStatistics({ productId, limit });
  expect(queries().map(({ filter, limit: size }) => [filter?.replace('Id:', ''), size])).toEqual(groups);
});

test('a refusal is thrown with the words of the service, and not kept', async () => {
  controls.addFault({ call: 'reviews.json', status: 503, raw: 'Busy' });
  const request = () => getProductReviews({ productId: 102 });
  await expect(request()).rejects.toThrow('Bad server response: Busy');
  expect(await request()).toHaveProperty('TotalResults');
});

test('nothing is requested for no product or for several', async () => {
  expect(await getProductReviews({})).toEqual({});
  expect(await getProductReviews({ productId: [1, 2] })).toEqual({});
  expect(queries()).toEqual([]);
});
