import { findDestination } from './destination';

// Tabs inside a product stack inside a menu; a sign-in stack that is not mounted beside them.
const account = { routes: { Tabs: {}, Login: {}, Orders: {} } };
const names = {
  Main: {
    routes: {
      Products: {
        routes: { Home: { routes: { Home: {}, 'My Orders': account } }, SHOW_Details: {}, Orders: {}, Billing: {} },
      },
    },
  },
  LoginModal: account,
};
const tabs = {
  key: 'tabs',
  index: 1,
  routes: [
    { key: 'home', name: 'Home' },
    { key: 'mine', name: 'My Orders', state: { key: 'account', routes: [{ key: 'list', name: 'Tabs' }] } },
  ],
};
const products = { key: 'products', index: 0, routes: [{ key: 'p1', name: 'Home', state: tabs }] };
const root = {
  key: 'root',
  index: 0,
  routes: [
    { key: 'main', name: 'Main', state: { key: 'menu', routes: [{ key: 'm1', name: 'Products', state: products }] } },
  ],
};

test.each([
  ['the own navigator first', 'Orders', 'list', 'account', ['Orders']],
  ['then the nearest around it', 'Orders', 'home', 'products', ['Orders']],
  ['then what those contain', 'Login', 'p1', 'products', ['Home', 'My Orders', 'Login']],
  ['a navigator that is not mounted yet', 'LoginModal', 'home', 'root', ['LoginModal']],
  ['without an asker, from the route in front', 'Billing', undefined, 'products', ['Billing']],
])('%s', (_, name, from, navigatorKey, path) => {
  expect(findDestination(root, names, name, from)).toEqual({ navigatorKey, path });
});

test.each(['Nowhere', 'constructor'])('%s leads nowhere', (name) => {
  expect(findDestination(root, names, name, 'home')).toBeUndefined();
});
