import { giftCardReducer } from './giftCard.reducer';

test('gift cards whose value the shopper picks come before those with a price, which come in its order', () => {
  const skus = [{ skuId: 1, price: 50 }, { skuId: 2 }, { skuId: 3, price: 25 }, { skuId: 4, price: 0 }];
  const state = giftCardReducer(undefined, { type: 'GET_GIFT_CARDS', payload: { productId: 9, skus } });
  expect(state.skus.map(({ skuId }) => skuId)).toEqual([2, 4, 3, 1]);
  expect(state.skusById[3]).toBe(skus[2]);
});
