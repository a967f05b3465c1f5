import { useDrawerProgress } from '@react-navigation/drawer';
import { act, fireEvent, renderAsync, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import type { MountedNavigators } from '../NavigationService';
import { activeChild, type NavigatorState } from '../navigatorState';
import {
  type AnyRoute,
  createContainer,
  createDrawer,
  createStack,
  createTabs,
  createTopTabs,
  type Navigator,
  type ScreenProps,
  useHasSlidIn,
} from '.';

/** The navigators of the screens that were rendered last, by the names of their routes. */
const navigators = new Map<string, Navigator>();

const Page = ({ navigation }: ScreenProps) => {
  navigators.set(navigation.routeName, navigation);
  return <Text>{JSON.stringify(navigation.params)}</Text>;
};
const page = { screen: Page };

/** How far the menu has slid in, up to 1. */
let slidIn: ReturnType<typeof useDrawerProgress> | undefined;

const Menu = ({ navigation }: ScreenProps) => {
  navigators.set('menu', navigation);
  const progress = useDrawerProgress();
  useEffect(() => {
    slidIn = progress;
  }, [progress]);
  return <Text>Menu</Text>;
};

// The app's navigators, in small.
const account = createStack({ Tabs: page, Orders: page }, { initialRoute: 'Tabs' });
const tabs = createTabs(
  { Home: { ...page, icon: '' }, 'My Orders': { screen: account, icon: '' }, 'My Account': { ...page, icon: '' } },
  { Icon: () => null, Label: ({ children }) => <Text>{children}</Text>, useStyle: () => ({}) },
);
const products = createStack(
  { Home: { screen: tabs }, Cart: page, Orders: page, BillingLogin: { screen: account } },
  { initialRoute: 'Home' },
);
const main = createDrawer({ Products: { screen: products } }, { menu: Menu, opensOn: 'Home' });
const Navigators = createContainer(
  createStack({ Main: { screen: main }, LoginModal: { screen: account } }, { initialRoute: 'Main' }),
);

let container: MountedNavigators;

const start = () => renderAsync(<Navigators screenProps={{}} onMount={(mounted) => (container = mounted)} />);

/** The routes that lie one on the other, from the outermost navigator to the one in front. */
const places = (state: NavigatorState | undefined = container.state): string[] => {
  const inner = state && activeChild(state)?.state;
  return state ? [state.routes.map(({ name }) => name).join(), ...(inner ? places(inner) : [])] : [];
};

const move = (from: string, go: (navigator: Navigator) => void) =>
  act(async () => {
    const navigator = navigators.get(from);
    if (!navigator) throw new Error(`${from} is not rendered`);
    go(navigator);
  });

const TABS = 'Home,My Orders,My Account';

test.each<[string, AnyRoute[], string, (navigator: Navigator) => void, string[]]>([
  [
    'opens a route of its own navigator though that was mounted last',
    ['LoginModal'],
    'Tabs',
    ({ navigate }) => navigate('Orders'),
    ['Main,LoginModal', 'Tabs,Orders'],
  ],
  [
    'closes a modal by opening a route below it',
    ['LoginModal'],
    'Tabs',
    ({ navigate }) => navigate('Cart'),
    ['Main', 'Products', 'Home,Cart'],
  ],
  [
    'leaves the tabs there when it replaces a tab',
    [],
    'Home',
    ({ replace }) => replace('Cart'),
    ['Main', 'Products', 'Home,Cart'],
  ],
  [
    'replaces its neighbour inside a tab',
    ['My Orders'],
    'Tabs',
    ({ replace }) => replace('Orders'),
    ['Main', 'Products', 'Home', TABS, 'Orders'],
  ],
  [
    'replaces its whole navigator by a route beside that',
    ['BillingLogin'],
    'Tabs',
    ({ replace }) => replace('Cart'),
    ['Main', 'Products', 'Home,Cart'],
  ],
])('a screen %s', async (_, opened, from, go, expected) => {
  await start();
  for (const name of opened) await act(async () => container.navigate(name));
  await move(from, go);
  expect(places()).toEqual(expected);
});

test('two quick presses on "Back" leave one screen', async () => {
  await start();
  await act(async () => container.navigate('Cart'));
  await move('Cart', ({ navigate }) => navigate('Orders'));
  await move('Orders', ({ goBack }) => {
    goBack();
    goBack();
  });
  expect(places()).toEqual(['Main', 'Products', 'Home,Cart']);
});

test.each<[string, (menu: Navigator) => void, string]>([
  ['by itself', ({ closeDrawer }) => closeDrawer(), 'Home'],
  ['by "Back"', ({ goBack }) => goBack(), 'Home'],
  ['by opening a route', ({ navigate }) => navigate('Cart'), 'Home,Cart'],
])('the side menu closes %s', async (_, go, expected) => {
  await start();
  const isOpen = () => JSON.stringify(container.state).includes('"status":"open"');
  await move('Home', ({ openDrawer }) => openDrawer());
  // Nobody can press in it earlier. Closed before its first frame, it would open all the same.
  await waitFor(() => expect(slidIn?.value).toBe(1));
  expect(navigators.get('menu')?.params).toEqual({});
  await move('menu', go);
  await waitFor(() => expect(isOpen()).toBe(false));
  expect(places()[2]).toBe(expected);
});

test('the first screen of a stack gets what the stack was opened with', async () => {
  await start();
  await act(async () => container.navigate('LoginModal', { loginFromBilling: true }));
  expect(navigators.get('Tabs')?.params).toEqual({ loginFromBilling: true });
});

test('a screen learns when it has slid in', async () => {
  const Sliding = () => <Text>{useHasSlidIn() ? 'stands' : 'slides'}</Text>;
  const Stack = createContainer(createStack({ Home: { screen: Sliding } }, { initialRoute: 'Home' }));
  await renderAsync(<Stack screenProps={{}} onMount={() => undefined} />);
  fireEvent(screen.getByText('slides'), 'appear');
  screen.getByText('stands');
});

test('a tab learns that it was opened from the bar', async () => {
  await start();
  fireEvent.press(screen.getByRole('button', { name: 'My Account' }));
  await waitFor(() => expect(navigators.get('My Account')?.params).toEqual({ navigateFromBottomBar: true }));
});

test('tabs at the top hand on what they are opened with, and show one page at a time', async () => {
  const topTabs = createTopTabs({ Login: page, Register: page }, () => ({ animationEnabled: false }));
  const Container = createContainer(createStack({ Orders: { screen: topTabs } }, { initialRoute: 'Orders' }));
  await renderAsync(<Container screenProps={{}} opensWith={{ routeName: 'Orders', params: { from: 'Billing' } }} />);
  expect(screen.getAllByText('{"from":"Billing"}')).toHaveLength(1);
  const before = screen.getByText('{"from":"Billing"}');
  fireEvent.press(screen.getByRole('tab', { name: 'Register' }));
  await waitFor(() => expect(screen.getByText('{"from":"Billing"}')).not.toBe(before));
  expect(navigators.get('Register')?.params).toEqual({ from: 'Billing' });
});
