import { findDestination, type Level } from './destination';

// Tabs inside a product stack inside a menu; a sign-in stack that is not mounted beside them.
const account = { routes: { Tabs: {}, Login: {}, Orders: {} } };
const tabs = { routes: { Home: {}, 'My Orders': account }, frame: 'tabs' } as const;
const products = { routes: { Home: tabs, SHOW_Details: {}, Orders: {}, Billing: {} } };
const main = { routes: { Products: products } };
const inProducts: Level[] = [
  { key: 'products', ...products },
  { key: 'main', ...main },
  { key: 'root', routes: { Main: main, LoginModal: account } },
];
const inTabs: Level[] = [{ key: 'tabs', ...tabs }, ...inProducts];
const inAccount: Level[] = [{ key: 'account', ...account }, ...inTabs];

test.each([
  ['in the own navigator first', 'Orders', inAccount, 'account', ['Orders']],
  ['then in the nearest around it', 'Orders', inTabs, 'products', ['Orders']],
  ['down to the tab that is called like all the tabs', 'Home', inProducts, 'products', ['Home', 'Home']],
  ['then in what those contain', 'Login', inProducts, 'products', ['Home', 'My Orders', 'Login']],
])('a route is looked for %s', (_, name, around, navigatorKey, path) => {
  expect(findDestination(around, name)).toEqual({ navigatorKey, path });
});

test.each(['Nowhere', 'constructor'])('%s leads nowhere', (name) => {
  expect(findDestination(inTabs, name)).toBeUndefined();
});
