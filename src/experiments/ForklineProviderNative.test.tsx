import { act, render } from '@testing-library/react-native';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { variations } from '@/navigation/routeVariations';
import { openShop } from '@/testing/openShop';
import { ForklineProviderNative } from './ForklineProviderNative';

const onTheWay = [
  { name: 'Native cart:172986793', paths: ['/cart', '/contact'], snippet: ['first', 'second'] },
  { name: 'a:b:171117369', paths: ['/cart', '/contact'] },
  { name: 'Four digits:1234', paths: ['/favorites'] },
  { name: 'Everywhere', paths: 'not a list' },
];
const experiments = {
  applicableExperiments: [{ variations: onTheWay }, { variations: null }],
  reportableExperiments: [{ reportingId: 'x1.2' }, { reportingId: 'x2.1' }],
};

test('each route has its own features and snippets, which run anew only for other variations', async () => {
  const shop = await openShop();
  const snippetEvaluator = jest.fn();
  const onVariationChange = jest.fn();
  render(
    <Provider store={shop}>
      <ForklineProviderNative {...{ experiments, snippetEvaluator, onVariationChange }}>
        {() => <View />}
      </ForklineProviderNative>
    </Provider>,
  );
  expect(onVariationChange.mock.calls).toEqual([[undefined, []]]);
  expect(globalThis.FKL_xps).toBe('x1.2,x2.1');

  const visit = (routeName: string) => {
    act(() => variations.apply(routeName));
    const changes = onVariationChange.mock.calls.length - 1;
    return [['172986793', '171117369', 'Four digits:1234'].filter(getFeature(shop.getState())), changes];
  };
  const cart = ['172986793', '171117369'];
  expect(visit('Cart')).toEqual([cart, 1]);
  expect([variations.fit('Contact'), variations.fit('Home')]).toEqual([true, false]);
  expect(visit('Contact')).toEqual([cart, 1]);
  expect(visit('My Orders')).toEqual([cart, 1]);
  expect(visit('Favorites')).toEqual([['Four digits:1234'], 2]);
  expect(visit('Home')).toEqual([[], 3]);
  expect(snippetEvaluator.mock.calls).toEqual([
    ['first', 'Native cart:172986793:0'],
    ['second', 'Native cart:172986793:1'],
  ]);
});
