import { toggleFavoritedProduct } from './favoritedProducts.actions';
import { favoritedProductsReducer } from './favoritedProducts.reducer';

test.each([
  ['adds a product before the others', [2, 1], 3, [3, 2, 1]],
  ['takes a held product out', [3, 2, 1], 2, [3, 1]],
  ['tells a number from a text', [7], '7', ['7', 7]],
  ['changes nothing without a product', [1], undefined, [1]],
])('a press on the heart %s', (_, held, productId, expected) => {
  expect(favoritedProductsReducer(held, toggleFavoritedProduct({ productId }))).toEqual(expected);
});
