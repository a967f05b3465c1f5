import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { createExperimentReducer, experimentReducer, removeExperimentReducer } from './experiment.reducer';
import { featureToggle } from './FeatureToggle';
import { toggleFeatures } from './featureToggle.actions';
import { featureToggleReducer } from './featureToggle.reducer';
import { getFeature } from './featureToggle.selectors';

const reduceAll = (...payloads: Parameters<typeof toggleFeatures>[0][]) =>
  payloads.map((payload) => toggleFeatures(payload)).reduce(featureToggleReducer, {});

test.each([
  ['a list turns flags over', reduceAll(['1', '2'], ['1']), { 1: false, 2: true }],
  ['a record sets them', reduceAll(['1', '3'], { 1: false, 2: true }), { 1: false, 2: true, 3: true }],
])('toggling features: %s', (_, feature, expected) => expect(feature).toEqual(expected));

test('only a flag with a true value is on', () => {
  const isOn = getFeature({ feature: { 1: true, 2: 0, 3: '' } });

  expect(['1', '2', '3', '4'].map(isOn)).toEqual([true, false, false, false]);
  expect(getFeature(undefined)('1')).toBe(false);
});

test('a screen changes its component with the flag', () => {
  const store = legacy_createStore(combineReducers({ feature: featureToggleReducer }));
  const Cart = featureToggle('7')<{ count: number }>(({ count }) => <Text>{`cart of ${count}`}</Text>);
  render(
    <Provider store={store}>
      <Cart count={2} />
    </Provider>,
  );

  expect(screen.queryByText('cart of 2')).toBeNull();
  act(() => void store.dispatch(toggleFeatures(['7'])));
  expect(screen.getByText('cart of 2')).toBeOnTheScreen();
});

describe('reducers of experiments', () => {
  const count = (state: unknown, { type }: { type: string }) =>
    type === 'COUNT' ? Number(state ?? 0) + 1 : (state ?? 0);
  const fails = () => {
    throw new Error('faulty experiment');
  };

  afterEach(() => ['a', 'b'].forEach(removeExperimentReducer));

  test('keep their state, which stays the same object while nothing changes', () => {
    createExperimentReducer('a', count);
    const once = experimentReducer({ left: 'over' }, { type: 'COUNT' });

    expect(once).toEqual({ a: 1 });
    expect(experimentReducer(once, { type: 'OTHER' })).toBe(once);
  });

  test('one that fails keeps its part and stops nothing', () => {
    createExperimentReducer('a', fails);
    createExperimentReducer('b', count);

    expect(experimentReducer({ a: 'held' }, { type: 'COUNT' })).toEqual({ a: 'held', b: 1 });
  });
});
