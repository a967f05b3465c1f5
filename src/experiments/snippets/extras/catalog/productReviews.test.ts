import { CONSTANTS } from '@/shop/catalog/productReviews/reviews.constants';
import { openShop } from '@/testing/openShop';
import { getUniqueStageViewRatingForSku, productSecondaryRatingAveragesSelector } from './productReviews.selectors';

const rated = async (SecondaryRatingsAverages: Record<string, string>) => {
  const { dispatch, getState } = await openShop();
  const Products = { 101: { ReviewStatistics: { SecondaryRatingsAverages }, AverageOverallRating: '4.0' } };
  dispatch({ type: CONSTANTS.GET_REVIEW_STATISTICS, payload: { Products } });
  return getState();
};

test.each([
  [{ ViewOfStage: '4.5' }, { skuId: 8, skuPrice: 30 }, 4.5],
  [{ ViewOfStage: '4.5' }, { skuId: 7, skuPrice: 30 }, 4.4],
  [{ ViewOfStage: '5.0' }, { skuId: 8, skuPrice: 40 }, 5],
  [{}, { skuId: 8, skuPrice: 30 }, NaN],
])('with %j the seats of %j are rated %d', async (ratings, sku, expected) => {
  const ratingOf = getUniqueStageViewRatingForSku(await rated(ratings));
  expect(ratingOf({ productId: 101, productLowestPrice: 30, priceGap: 10, ...sku })).toBe(expected);
});

test('what a product is best at is said in words, the last of equals', async () => {
  const state = await rated({ ViewOfStage: '4.5', RoomLocation: '5.0', SoundQuality: '4.5', Comfort: '3.9' });
  const { ratings, top } = productSecondaryRatingAveragesSelector(state)(101);
  expect(ratings.map(({ label }) => label)).toEqual(['View of stage', 'Sound quality', 'Comfort']);
  expect(top).toEqual({ label: 'Sound quality', rating: '4.5' });
});
