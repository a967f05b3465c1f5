import { getHighlightedHotelReviews } from '@/experiments/snippets/extras/catalog/productReviews.selectors';
import { openShop } from '@/testing/openShop';
import { getReviewsByProductId, getReviewStatisticsByProductId, getTopReviews } from './productReviews.selectors';
import { getReviews, getReviewStatistics } from './reviews.actions';

const { controls } = sandbox;

test('further reviews take the place of the first ones, and keep what was counted with them', async () => {
  const { dispatch, read } = await openShop();
  const productId = 201;
  const reviews = () => read((state) => getReviewsByProductId(state, { productId }));
  const phrases = ['location', 'club', 'view', 'staff', 'clean', 'pool', 'bed', 'food'];
  await dispatch(getReviews({ productId, limit: 20, phrases }));
  const highlights = read((state) => getHighlightedHotelReviews(state, { productId }));
  expect(highlights).toHaveLength(3);

  await dispatch(getReviews({ productId, limit: 40 }));
  expect([reviews().Reviews?.length, reviews().AverageOverallRating]).toEqual([40, '4.6']);
  expect(read((state) => getHighlightedHotelReviews(state, { productId }))).toBe(highlights);
  const top = read(getTopReviews)(productId);
  expect(top.every(({ rating = 0 }) => rating >= 4)).toBe(true);
  const lengths = top.flatMap(({ review }) => review?.length ?? []);
  expect(lengths).toEqual([...lengths].sort((a, b) => a - b));

  controls.addFault({ call: 'reviews.json', status: 500 });
  await dispatch(getReviews({ productId, limit: 60 }));
  expect(reviews().Reviews).toHaveLength(40);
});

test('figures come for many products at once, and with the reviews of one', async () => {
  const { dispatch, read } = await openShop();
  const countOf = (productId: number) => read(getReviewStatisticsByProductId)(productId).TotalReviewCount;
  await dispatch(getReviewStatistics({ productId: [101, 201] }));
  await dispatch(getReviews({ productId: 501, limit: 1 }));
  expect([101, 201, 501].map(countOf)).toEqual([1876, 1296, 218]);
  expect(read(({ reviewStatistics }) => reviewStatistics.TotalResults)).toBe(3);
});
