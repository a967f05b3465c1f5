import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { appMessages } from '@/core/intl/app.messages';
import { configureStore } from '@/core/store/configureStore';
import { useSelector } from '@/core/store/hooks';
import { toggleFavoritedProduct } from '@/shop/catalog/favoritedProducts/favoritedProducts.actions';
import { getFavoritedProducts } from '@/shop/catalog/favoritedProducts/favoritedProducts.selectors';
import { rootReducer } from './native.rootReducer';
import { Recovery } from './Recovery';
import { createRootReducer } from './root.reducer';

/** Fails as long as `isBroken` says so of the favourites. */
const open = async (isBroken: (favorites: readonly unknown[]) => boolean) => {
  const store = await configureStore({ appReducer: createRootReducer(appMessages, rootReducer) });
  store.dispatch(toggleFavoritedProduct({ productId: 13 }));
  const Home = () => {
    const favorites = useSelector(getFavoritedProducts);
    if (isBroken(favorites)) throw new Error('not to be rendered');
    return <Text>{`Favorites: ${favorites.join()}`}</Text>;
  };
  await render(
    <Provider store={store}>
      <Recovery>
        <Home />
      </Recovery>
    </Provider>,
  );
  const tryAgain = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Try Again' })));
  return { tryAgain, favorites: () => getFavoritedProducts(store.getState()) };
};

beforeEach(() => jest.spyOn(console, 'error').mockImplementation(() => undefined));
afterEach(() => jest.restoreAllMocks());

test('a screen that fails once is rendered again on request', async () => {
  let isBroken = true;
  const { tryAgain } = await open(() => isBroken);
  isBroken = false;
  await tryAgain();
  expect(screen.getByText('Favorites: 13')).toBeTruthy();
});

test('one that fails again because of the state starts without it', async () => {
  const { tryAgain } = await open((favorites) => favorites.includes(13));
  await tryAgain();
  expect(screen.getByText('Favorites: ')).toBeTruthy();
});

test('one that fails without the state too costs nothing that was saved', async () => {
  const { tryAgain, favorites } = await open(() => true);
  await tryAgain();
  expect(screen.getByRole('button', { name: 'Try Again' })).toBeTruthy();
  expect(favorites()).toEqual([13]);
});
