import { act, fireEvent, renderAsync, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Hosts } from '@/app/Hosts';
import { FEATURES } from '@/core/features/features';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { storeHolder } from '@/core/store/storeHolder';
import { createContainer, createStack, type ScreenProps } from '@/navigation/toolkit';
import { CONSTANTS } from '@/shop/cart/cart.constants';
import { openShop } from '@/testing/openShop';
import { press } from '@/testing/shopper';
import { Header, type HeaderProps } from './Header';

/** The properties of the headers on both screens. */
let given: HeaderProps;

const Page = ({ navigation }: ScreenProps) => (
  <Header title={navigation.routeName} {...given}>
    <Text onPress={() => navigation.navigate('Cart')}>Next</Text>
  </Header>
);
const Navigators = createContainer(
  createStack({ Results: { screen: Page }, Cart: { screen: Page } }, { initialRoute: 'Results' }),
);

/** Shows the first screen, with one thing in the cart. */
const start = async (props: HeaderProps) => {
  given = props;
  const shop = await openShop();
  storeHolder.store = shop;
  shop.dispatch(toggleFeatures({ [FEATURES.NATIVE_CART]: true }));
  shop.dispatch({ type: CONSTANTS.LOAD_CART, payload: { OrderItems: { OrderItem: [{}] } } });
  await renderAsync(
    <Hosts store={shop}>
      <Navigators screenProps={{}} />
    </Hosts>,
  );
};

test('a search tells what was typed once the shopper pauses, and begins anew each time', async () => {
  const onChangeText = jest.fn();
  const onSearchClosed = jest.fn();
  await start({ searchable: { onChangeText, onSearchClosed } });
  press('Search');
  const field = () => screen.getByLabelText('Search');
  for (const text of ['p', 'pa', 'pap']) fireEvent.changeText(field(), text);
  await waitFor(() => expect(onChangeText.mock.calls).toEqual([['pap']]));
  press('Close the search');
  expect(onSearchClosed).toHaveBeenCalledTimes(1);
  press('Search');
  expect(field().props.value).toBe('');
});

test('a search ends when its screen is left, and opens on no other one that shares it', async () => {
  await start({ searchable: { placeholder: 'Find' } });
  press('Search');
  fireEvent.press(screen.getByText('Next'));
  await screen.findByText('Cart');
  expect(screen.queryByLabelText('Find')).toBeNull();
  press('Search');
  expect(screen.getAllByLabelText('Find')).toHaveLength(1);
});

test.each<[string, HeaderProps, string[]]>([
  ['goes back, then tells', {}, ['Results', 'told']],
  ['only tells where going back is off', { preventDefaultBack: true }, ['Cart', 'told']],
  ['does nothing but what it is given', { onLeftElementPress: () => undefined }, ['Cart']],
])('the left button %s', async (_, props, expected) => {
  const happened: string[] = [];
  await start({ ...props, onBack: () => happened.push('told') });
  press('Cart, 1 item');
  await screen.findByText('Cart');
  press('Back');
  await act(async () => undefined);
  expect([screen.queryByText('Cart') ? 'Cart' : 'Results', ...happened]).toEqual(expected);
});
