import { fireEvent, screen } from '@testing-library/react-native';
import { toggleFavoritedProduct } from '@/shop/catalog/favoritedProducts/favoritedProducts.actions';
import { openShop } from '@/testing/openShop';
import { renderScreen } from '@/testing/renderScreen';
import { findAndPress } from '@/testing/shopper';

test('the products with a heart are listed with their prices, the newest first, and lead to their pages', async () => {
  const shop = await openShop();
  for (const productId of [101, '201', 999999]) shop.dispatch(toggleFavoritedProduct({ productId }));
  await renderScreen('Favorites', {}, shop);
  const cards = await screen.findAllByRole('button', { name: /, \$\d+/ });
  expect(cards).toHaveLength(2);
  expect(cards[1]).toHaveAccessibleName(/^Paper Comet, /);
  fireEvent.press(screen.getByRole('button', { name: /^Paper Comet/ }));
  await screen.findByTestId('ProductDetails');
});

test.each([
  ['any', []],
  ['any that is still sold', [999999]],
])('without %s, the page says so', async (_, products) => {
  const shop = await openShop();
  for (const productId of products) shop.dispatch(toggleFavoritedProduct({ productId }));
  await renderScreen('Favorites', {}, shop);
  await screen.findByText('NO FAVORITED PRODUCTS...');
});

test('favorites that did not load can be tried again', async () => {
  const shop = await openShop();
  shop.dispatch(toggleFavoritedProduct({ productId: 101 }));
  sandbox.controls.addFault({ call: 'requestCatalog', hangUp: true });
  await renderScreen('Favorites', {}, shop);
  await findAndPress('Try Again');
  await screen.findByRole('button', { name: /^Paper Comet/ });
});
